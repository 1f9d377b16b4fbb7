using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// A button that says what it costs. What costs nothing is green, what is sold out is grey and takes no taps; each other offer
/// switches it on again. It only shows the price: paying is its listener's job.
/// </summary>
public sealed class PriceButton : Button
{
    const float TwoLinesFromHeight = 88, EdgeWidth = 16, PlateEdgeWidth = 30, LargestFontOnPlate = 28;

    /// <summary>Outlined in cream: a pale red can't be read on a gold button.</summary>
    static readonly Color TooDear = new(0xC4, 0x1E, 0x10);

    [Node] Node plate;
    [Node] Stack line;
    [Node] Label heading, lead, struck, amount;
    [Node] Image coin;
    string former = "";
    bool free, affordable = true;

    /// <summary>Its colour while it costs something: "gold", "red" or "green".</summary>
    public string Kind { get; set => Change(ref field, value); } = "gold";

    /// <summary>What it does, such as "升级"; may be empty.</summary>
    public string Text { get; set => Change(ref field, value); } = "";

    public string Icon { get; set => Change(ref field, value); } = "";

    public string Price { get; set => Change(ref field, value); } = "";

    /// <param name="struck">What it cost before; 0 shows none.</param>
    public void ShowIngots(int price, int struck = 0, bool affordable = true) =>
        ShowCost("Icon/ingot", $"{price}", affordable, struck > 0 ? $"{struck}" : "");

    /// <inheritdoc cref="ShowIngots"/>
    public void ShowYuan(float price, float struck = 0) => ShowCost("", Yuan(price), struck: struck > 0 ? Yuan(struck) : "");

    /// <summary>Coins, medals, fragments: any picture and amount, red where the player has too little.</summary>
    public void ShowCost(string icon, string price, bool affordable = true, string struck = "") =>
        Offer(icon, price, struck, affordable, free: false);

    /// <summary>Only its <see cref="Text"/>. Unlike one that is sold out it still takes taps, so that it can say why.</summary>
    public void ShowNoPrice() => ShowCost("", "");

    public void ShowVideo(string words = "免费") => Offer("Icon/video-ticket", words, "", affordable: true, free: true);

    public void ShowFree(string words = "免费") => Offer("", words, "", affordable: true, free: true);

    /// <summary>Also for what is at its highest level, or waits for a countdown.</summary>
    public void ShowSoldOut(string words = "已售罄")
    {
        ShowCost("", words);
        Interactable = false;
    }

    static string Yuan(float price) => "¥" + price.ToString("0.##", CultureInfo.InvariantCulture);

    void Offer(string icon, string price, string struck, bool affordable, bool free)
    {
        this.free = free;
        this.affordable = affordable;
        former = struck;
        Icon = icon;
        Price = price;
        Interactable = true;
    }

    void Change(ref string text, string value)
    {
        text = value;
        Show(pressed: false);
    }

    protected override void Show(bool pressed)
    {
        // Set by a layout before its parts exist; shown when it wakes.
        if (line is null) return;
        var kind = free ? "green" : Kind;
        if (Skin != "Kit/button-" + kind) Skin = "Kit/button-" + kind;
        base.Show(pressed);

        heading.Tone = lead.Tone = struck.Tone = amount.Tone = Interactable ? "on-" + kind : "on-disabled";
        if (!affordable)
        {
            amount.Color = TooDear;
            amount.Outline = Tone.Of("light").Color;
        }
        heading.Text = lead.Text = Text;
        struck.Text = former;
        coin.Sprite = Icon;
        amount.Text = Price;
        Arrange();
    }

    void Arrange()
    {
        var twoLines = Text.Length > 0 && Price.Length > 0 && Node.Size.Y >= TwoLinesFromHeight;
        heading.Active = plate.Active = twoLines;
        lead.Active = Text.Length > 0 && !twoLines;
        struck.Active = former.Length > 0;
        struck.Node.Size = struck.PreferredSize;
        coin.Active = Icon.Length > 0;
        amount.Active = Price.Length > 0;
        amount.Font = twoLines ? Math.Min(lead.Font, LargestFontOnPlate) : lead.Font;

        line.Place();
        line.Position = twoLines ? plate.Position : Vector2.Zero;
        var room = Node.Size.X - 2 * (twoLines ? PlateEdgeWidth : EdgeWidth);
        line.Node.Scale = new(line.Node.Size.X > room ? room / line.Node.Size.X : 1);
    }
}
