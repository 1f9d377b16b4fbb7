using System.Numerics;

namespace Shanmen.Game.Tutorial;

/// <summary>Points a finger at a button outside of all tutorials.</summary>
public sealed class FingerGuide : CSingleton<FingerGuide>
{
    /// <summary>It taps at a place seen from the button, until that is clicked.</summary>
    public void SetGuide(Button button, Vector2 offset) =>
        Templates.Make(Const.Prefab + Const.UI + "FingerTips/UIFingerTips", button.Node)?.Get<UIFingerTips>()?.SetFinger(button, offset);
}
