namespace Shanmen.Game;

/// <summary>A skill or technique in its ring, with rank, energy and a word below; what is empty or 0 doesn't show.</summary>
public sealed class SkillButton : Button
{
    const float PlateMargin = 26;

    [Node] Image picture;
    [Node] Node mark, shade, plate, rankSeal, energyTag;
    [Node] Label plateText, rankText, energyText;
    int rank, energy;
    string? condition;

    /// <summary>The word on the plate, such as "绝技" or "Lv.2".</summary>
    public string Text { get; set => Change(ref field, value); } = "";

    public bool Locked => condition is not null;

    public void Fill(string icon, int rank = 0, int energy = 0)
    {
        picture.Sprite = icon;
        this.rank = rank;
        this.energy = energy;
        condition = null;
        Show(pressed: false);
    }

    /// <summary>Darkens it until it is filled again; the plate says what opens it. It can still be tapped.</summary>
    public void Lock(string condition) => Change(ref this.condition, condition);

    protected override void Show(bool pressed)
    {
        // Set by a layout before its parts exist; shown when it wakes.
        if (picture is null) return;
        mark.Active = Selected;
        shade.Active = Locked;
        rankSeal.Active = rank > 0 && !Locked;
        rankText.Text = $"{rank}";
        energyTag.Active = energy > 0 && !Locked;
        energyText.Text = $"{energy}";
        plateText.Text = condition ?? Text;
        plateText.Tone = Locked ? "gold" : "light";
        plate.Active = plateText.Text.Length > 0;
        plate.Size = plate.Size with { X = MathF.Ceiling(plateText.PreferredSize.X + PlateMargin) };
    }
}
