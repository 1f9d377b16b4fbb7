namespace Shanmen.Game;

/// <summary>
/// One piece of gear, wherever it shows: frame, picture, name, stars, level and experience. It is upright as GearCard, where it can be
/// tapped if the layout lets it be touched, and lies across a pop-up as WideGearCard.
/// </summary>
public sealed class GearCard : Button
{
    [Node] Node face;
    [Node] Image frame, picture;
    [Node] Label gearName, levelText, expText;
    [Node] Stars starRow;
    [Node] Bar expBar;
    [Node(Optional = true)] Label qualityWord;
    [Node(Optional = true)] Node lockedFace, mark;
    int highestLevel;

    public Stars Stars => starRow;

    /// <summary>The bar of experience, for whoever lets it run.</summary>
    public Bar Bar => expBar;

    bool IsWide => qualityWord is not null;

    /// <summary>A soldier's weapon or head gear, with the experience that it has in the record.</summary>
    public void Fill(GearPiece piece)
    {
        Fill(piece.Name, piece.Icon, piece.Quality, piece.Quality, piece.HighestLevel);
        ShowLevel(piece.Level, piece.Owned?.Exp ?? 0, piece.Owned?.nextExp ?? 0);
    }

    /// <summary>Any other gear; <see cref="ShowLevel"/> follows. The wide card names the highest level where one is given.</summary>
    public void Fill(string name, string icon, int quality, int stars, int highestLevel = 0)
    {
        this.highestLevel = highestLevel;
        Turn(Qualities.Card(quality), locked: false);
        gearName.Text = name;
        picture.Sprite = icon;
        frame.Sprite = Qualities.Frame(quality);
        starRow.Count = stars;
        qualityWord?.ShowQuality(quality);
    }

    /// <summary>Where no experience is needed the bar is empty and has no numbers.</summary>
    public void ShowLevel(int level, int exp, int neededExp)
    {
        var limit = IsWide && highestLevel > 0 ? $" <size=22>{Marked.In("#7D5A32", $"(Max:{highestLevel})")}</size>" : "";
        levelText.Text = $"Lv.{level}{limit}";
        expText.Text = neededExp > 0 ? $"{exp}/{neededExp}" : "";
        expBar.Value = neededExp > 0 ? (float)exp / neededExp : 0;
    }

    /// <summary>The grey card of a piece that isn't owned.</summary>
    public void ShowLocked() => Turn("Kit/gear-locked", locked: true);

    void Turn(string card, bool locked)
    {
        face.Active = !locked;
        if (IsWide) return;
        lockedFace.Active = locked;
        Get<Image>()!.Sprite = card;
    }

    protected override void Show(bool pressed)
    {
        if (mark is not null) mark.Active = Selected;
    }
}
