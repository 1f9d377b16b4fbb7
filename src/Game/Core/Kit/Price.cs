namespace Shanmen.Game;

/// <summary>What something costs; red when the player can't pay it.</summary>
public sealed class Price : Component
{
    [Node] Image coin;
    [Node] Label amount;

    public void Set(string text, bool affordable = true)
    {
        amount.Text = text;
        amount.Tone = affordable ? "light" : "short";
    }

    public string Currency { get => coin.Sprite; set => coin.Sprite = value; }
}
