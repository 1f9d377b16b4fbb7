using System.Globalization;
using System.Numerics;

namespace Shanmen.Game;

/// <summary>
/// A button that says what it costs. What costs nothing is green, what is too dear has a red price, and what is sold out or has
/// nothing more to give is wood, until the next offer. It only shows the price: paying is its listener's job.
/// </summary>
public sealed class PriceButton : Button
{
    const float TwoLinesFromHeight = 88, EdgeWidth = 16, PlateEdgeWidth = 30, LargestFontOnPlate = 28;

    [Node] Node plate;
    [Node] Stack line;
    [Node] Label heading, lead, struck, amount;
    [Node] Image coin;
    string former = "";
    bool free, affordable = true;

    /// <summary>Its price, while that is in ingots.</summary>
    int? ingots;

    /// <summary>Its colour while it costs something: "gold", "red" or "green".</summary>
    public string Kind { get; set => Change(ref field, value); } = "gold";

    /// <summary>What it does, such as "升级"; may be empty.</summary>
    public string Text { get; set => Change(ref field, value); } = "";

    public string Icon { get; set => Change(ref field, value); } = "";

    public string Price { get; set => Change(ref field, value); } = "";

    /// <summary>Nobody means to pay ingots twice with a double click, the second time perhaps more.</summary>
    public override bool TakesDoubleClicks => ingots is null;

    /// <summary>The price turns red by itself whenever the player has too few.</summary>
    /// <param name="struck">What it cost before; 0 shows none.</param>
    public void ShowIngots(int price, int struck = 0)
    {
        ShowCost("Icon/ingot", $"{price}", GameData.IsHaveDiamond(price), struck > 0 ? $"{struck}" : "");
        ingots = price;
    }

    /// <param name="struck">What it cost before; 0 shows none.</param>
    public void ShowYuan(float price, float struck = 0) => ShowCost("", Yuan(price), struck: struck > 0 ? Yuan(struck) : "");

    /// <summary>Coins, medals, fragments: any picture and amount, red where the player has too little.</summary>
    public void ShowCost(string icon, string price, bool affordable = true, string struck = "") =>
        Offer(icon, price, struck, affordable, free: false);

    public void ShowVideo(string words = "免费") => Offer("Icon/video-ticket", words, "", affordable: true, free: true);

    public void ShowFree(string words = "免费") => Offer("", words, "", affordable: true, free: true);

    /// <summary>At its highest level, or used up for today. Unlike what is sold out it still takes taps, so that it can say why.</summary>
    public void ShowFinished(string words = "")
    {
        ShowCost("", words);
        Finished = true;
    }

    /// <summary>Also for what waits for a countdown.</summary>
    public void ShowSoldOut(string words = "已售罄")
    {
        ShowCost("", words);
        Interactable = false;
    }

    static string Yuan(float price) => "¥" + price.ToString("0.##", CultureInfo.InvariantCulture);

    void Offer(string icon, string price, string struck, bool affordable, bool free)
    {
        ingots = null;
        this.free = free;
        this.affordable = affordable;
        former = struck;
        Icon = icon;
        Price = price;
        Finished = false;
        Interactable = true;
    }

    protected override void Wake()
    {
        base.Wake();
        this.Listen(CountIngots, Const.Event_CurrencyChange);
    }

    protected override void Enabled() => CountIngots();

    void CountIngots()
    {
        if (ingots is not { } price || affordable == GameData.IsHaveDiamond(price)) return;
        affordable = !affordable;
        Show(pressed: false);
    }

    /// <summary>What is too dear stays gold, also where it takes no taps.</summary>
    protected override bool LooksDisabled => base.LooksDisabled && affordable;

    protected override void Show(bool pressed)
    {
        // Set by a layout before its parts exist; shown when it wakes.
        if (line is null) return;
        var kind = free ? "green" : Kind;
        if (Skin != "Kit/button-" + kind) Skin = "Kit/button-" + kind;
        base.Show(pressed);

        heading.Tone = lead.Tone = struck.Tone = LooksDisabled ? "on-disabled" : "on-" + kind;
        amount.ShowPrice(affordable, heading.Tone);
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

/// <summary>How a price looks on any button.</summary>
public static class PriceLabel
{
    /// <summary>Outlined in cream: a pale red can't be read on a gold button.</summary>
    static readonly Color TooDear = new(0xC4, 0x1E, 0x10);

    /// <param name="tone">The button's own, for a price that the player can pay.</param>
    public static void ShowPrice(this Label amount, bool affordable, string tone = "on-gold")
    {
        amount.Tone = tone;
        if (affordable) return;
        amount.Color = TooDear;
        amount.Outline = Tone.Of("light").Color;
    }
}
