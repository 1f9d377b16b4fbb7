/*
 * Fill draws the whole head from the manual's present state, so it has to be called again after
 * each change of level. Shine only replays the effect and can be called apart from it.
 */
namespace Shanmen.Game.Soldiers;

/// <summary>Presents a manual in a pop-up: picture, name, level, the way to its next tenth level, and what it is for.</summary>
public sealed class ManualHead : Component
{
    const int LevelsOfABar = 10;

    [Node] Image ring, icon;
    [Node] Label manualName, level, about;
    [Node] Bar progress;
    [Node] Effect rise;

    public void Fill(Manual manual)
    {
        ring.Sprite = ManualCard.RingOf(manual);
        icon.Sprite = manual.Icon;
        icon.Node.Grey = !manual.IsOpen;
        manualName.Text = manual.Row.Name;
        manualName.Color = InkOf(manual.Row.Quality);
        level.Text = $"第{manual.Level}层";
        about.Text = manual.Row.Title.Replace("。", "。\n").TrimEnd();

        // Level 37 gives 7/10, and level 40 starts the next bar at 0/10.
        var done = manual.Level % LevelsOfABar;
        // A manual that ends below level 10 gets a bar of its own length: level 3 of 5 shows 3/5.
        var length = manual.Row.Lv_max is > 0 and < LevelsOfABar ? manual.Row.Lv_max : LevelsOfABar;
        progress.Text = manual.IsAtCap ? "已满级" : $"{done}/{length}";
        // At the cap the remainder can be 0, as at level 50, so the bar is set full by hand.
        progress.Value = manual.IsAtCap ? 1 : (float)done / length;
    }

    static Color InkOf(int quality) => quality switch
    {
        2 => new(224, 56, 170),
        1 => new(9, 119, 181),
        _ => new(56, 123, 15),
    };

    public void Shine() => rise.Replay();

    protected override void Disabled() => rise.Active = false;
}
