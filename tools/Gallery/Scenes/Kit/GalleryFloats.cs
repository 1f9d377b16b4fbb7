/*
 * Spawns pooled texts, an experience effect and flying things on one field, and puts a finger tip
 * on the button. Text only fetches a text from the pool and places it; the caller then picks the
 * kind of show, which is why the same template appears with different looks. The field is the
 * parent of what is spawned, the button's node that of the finger.
 */
using System.Numerics;

namespace Shanmen.Gallery;

/// <summary>What floats and flies, caught on its way.</summary>
sealed class GalleryFloats : Component, IGalleryScreen
{
    [Node] Node field;
    [Node] Button button;

    public void FillForGallery()
    {
        Text("UIShootTextItem_hp", 0, 380).Show(12_800_000, 90, new Color(0xFF, 0x83, 0x83));
        Text("UIShootTextItem_hp", -230, 380).Show(10, 60, new Color(0xFF, 0x3B, 0x28));
        Text("UIShootTextItem_hp", 230, 380).Show(55900);
        Text("UIShootTextItem_hp", -230, 260).ArenaShow(1234);
        Text("UIShootTextItem_Text", 0, 260).Show("铜钱 +120");
        ObjectPool.Instance!.Spawn<UIExpEffectShow>("UIExpEffectShow", Const.UI, field)!.Show(250);
        FlyingThings.Fly(field, new(-250, -200), new(250, 0), "goldItem", 8, 0.5f, delay: 0);
        FlyingThings.Fly(field, new(-250, -350), new(250, -250), "YuanbaoEffect", 5, delay: 0);
        Templates.Make(Const.Prefab + Const.UI + "FingerTips/UIFingerTips", button.Node)!.Get<UIFingerTips>()!.SetFinger(button);
    }

    UIShootText Text(string template, float x, float y)
    {
        var text = ObjectPool.Instance!.Spawn<UIShootText>(template, Const.UI, field)!;
        text.Node.WorldPosition = new Vector2(x, y);
        return text;
    }
}
