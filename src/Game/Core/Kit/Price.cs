namespace Shanmen.Game;

/// <summary>What something costs; red when the player can't pay it.</summary>
public sealed class Price : Component
{
    static readonly Color Short = new(0xFF, 0x8A, 0x70);

    [Node] Image coin;
    [Node] Label amount;

    public void Set(string text, bool affordable = true)
    {
        amount.Text = text;
        amount.Tone = "light";
        if (!affordable) amount.Color = Short;
    }

    public string Currency { get => coin.Sprite; set => coin.Sprite = value; }
}
