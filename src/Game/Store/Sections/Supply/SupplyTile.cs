/*
 * Draws one box and follows its wait until it can be taken; the tap itself is handled by the list
 * that fills the tile.
 */
namespace Shanmen.Game.Store;

/// <summary>A supply box with what it holds, and how long it still fills.</summary>
public sealed class SupplyTile : Button
{
    [Node] Label nameText, contents, timeText;
    [Node] Image icon;
    [Node] Node glow, ready;

    public void Fill(SupplyBox box)
    {
        nameText.Text = box.Name;
        icon.Sprite = $"StorePanel/Box0{box.Size}";
        contents.Text = $"{box.Ingots}元宝{(box.IsLarge ? "、一件装备" : "")}\n铜钱或强化石";
        // With nothing left the words change to "可以获取", and ShowReady lights the tile in the same
        // tick.
        timeText.CountDown(() => box.ReadyAt,
            static left => left > 0 ? TimeUtil.GetSecondToFormat(left, autoCut: false, TimeSeparator.English) : "可以获取",
            ticked: left => ShowReady(left == 0));
    }

    /// <summary>
    /// Sets both states, so a tile that is filled again after its box was opened goes dark.
    /// </summary>
    void ShowReady(bool isReady)
    {
        glow.Active = ready.Active = isReady;
        timeText.Tone = isReady ? "on-green" : "gold";
    }
}
