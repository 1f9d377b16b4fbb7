namespace Shanmen.Game.Activities;

/// <summary>One place in the row of bonus days. A day that was earned has its flag, and the latest one a light.</summary>
public sealed class BonusDay : Component
{
    [Node] Node highLight, link, linkEarned, flag;
    [Node] Label caption;

    public void Fill(int day, int daysEarned)
    {
        highLight.Active = day == daysEarned;
        link.Active = day > 1;
        linkEarned.Active = flag.Active = day <= daysEarned;
        caption.Text = $"第{day}天";
        caption.Tone = day <= daysEarned ? "gold" : "light";
    }
}
