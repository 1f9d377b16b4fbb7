namespace Shanmen.Game.Soldiers;

/// <summary>The button at the foot of a card. While the feature behind it is closed it has a padlock and says when that opens.</summary>
public sealed class CardButton : Button
{
    const float PadlockShift = 14;

    [Node] Label words;
    [Node] Node padlock;

    /// <param name="opens">What follows the feature's level in the message.</param>
    public void Fill(string text, bool isQuiet, FunctionType feature, string opens, Action tapped)
    {
        var isOpen = Features.CanBeUsed(feature);
        words.Text = text;
        words.Tone = isQuiet ? "on-disabled" : "ink";
        Get<Image>()!.Sprite = isQuiet ? "Kit/button-quiet-off" : "Kit/button-quiet";
        padlock.Active = !isOpen;
        words.Node.X = isOpen ? 0 : PadlockShift;
        OnClick = isOpen ? tapped : () => UIStoreTipsPop.Say(Features.LevelOf(feature) + opens);
    }
}
