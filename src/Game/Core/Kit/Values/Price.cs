namespace Shanmen.Game;

/// <summary>What something costs; red when the player can't pay it.</summary>
public sealed class Price : Component
{
    static readonly Color Short = new(0xFF, 0x8A, 0x70);

    [Node] Image coin;
    [Node] Label amount;
    Color? usual;

    public void Set(string text, bool affordable = true)
    {
        amount.Text = text;
        usual ??= amount.Color;
        amount.Color = affordable ? usual.Value : Short;
    }

    public string Currency { get => coin.Sprite; set => coin.Sprite = value; }
}
