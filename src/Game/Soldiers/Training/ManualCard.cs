/*
 * ManualCard takes its manual in Fill and draws everything but the red point from it. ShowRedPoint
 * is separate because medals can change without a level changing; it reads what Fill has set, so
 * Fill has to come first. ManualBonusItem is the plainer row for the lists of bonuses.
 */
namespace Shanmen.Game.Soldiers;

/// <summary>A manual in its niche in the training hall.</summary>
public sealed class ManualCard : Button
{
    const float RisenScale = 1.2f, RisenSeconds = 0.15f;

    [Node] Image ring, icon;
    [Node] Node levelPlate, seal, redPoint;
    [Node] Label level;
    [Node] NameBoard board;
    int? shownLevel;

    public Manual Manual { get; private set; }

    /// <summary>The ring in the colour of a manual's quality.</summary>
    public static string RingOf(Manual manual) => "TrainPanel/img_yuan_" + (manual.Row.Quality == 0 ? 3 : manual.Row.Quality);

    public void Fill(Manual manual)
    {
        Manual = manual;
        ring.Sprite = RingOf(manual);
        icon.Sprite = manual.Icon;
        board.Text = manual.Row.Name;
        level.Text = manual.IsAtCap ? "Max" : $"{manual.Level}";
        levelPlate.Active = manual.IsOpen;
        seal.Active = icon.Node.Grey = board.Node.Grey = !manual.IsOpen;
        // A comparison with null is false, so the first Fill never swells the ring. Later a step
        // from 4 to 5 does, and a jump from 4 to 9 swells it once.
        if (manual.Level > shownLevel) ring.Node.Swell(RisenScale, RisenSeconds);
        shownLevel = manual.Level;
    }

    public void ShowRedPoint() => redPoint.Active = levelPlate.Active && Manual.CanRise;
}

/// <summary>What one manual gives, in a list of all.</summary>
public sealed class ManualBonusItem : Component
{
    [Node] Image icon;
    [Node] Label title, total;

    public void Fill(Manual manual)
    {
        icon.Sprite = manual.BonusIcon;
        title.Text = manual.Row.BuffTypeString;
        total.Text = manual.InWords(manual.Total);
    }
}
