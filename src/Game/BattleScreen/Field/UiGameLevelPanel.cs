namespace Shanmen.Game.Battle;

/// <summary>The row of level numbers over the field, the current one in the middle. A new level slides it on by one place.</summary>
public sealed class UiGameLevelPanel : Component
{
    const int MiddlePlace = 2;

    [Node] UIGameLevelItem[] levelItems;
    /// <summary>Between the middle and the levels before and after it.</summary>
    [Node] Node dot1, dot2;
    int num = -1;
    /// <summary>The frame of the last slide; a second change in it shows without a slide.</summary>
    int slidAt = -1;

    protected override void Wake() => this.ListenAlways(UpdateMove, Const.Event_LevelChange);

    /// <summary>Shows the player's level for the first time.</summary>
    public void Init()
    {
        if (num == -1) UpdateMove();
    }

    internal static bool Exists(int level) => level >= 1 && level <= StaticData.Rows<LevelInfo>().Length;

    public void UpdateMove() => Move(GameData.PlayerInfo.Level);

    public void Move(int level)
    {
        var slides = level != 1 && num != -1 && slidAt != App.Clock.Frame;
        num = level;
        dot1.Active = Exists(level - 1);
        dot2.Active = Exists(level + 1);
        if (slides)
        {
            slidAt = App.Clock.Frame;
            // The number that leaves on the left is used again on the right.
            levelItems = [.. levelItems[1..], levelItems[0]];
        }
        for (var place = 0; place < levelItems.Length; place++)
            levelItems[place].Show(level + place - MiddlePlace, place - MiddlePlace, slides && place < levelItems.Length - 1);
    }
}

/// <summary>One number of the row.</summary>
public sealed class UIGameLevelItem : Component
{
    const float Seconds = 0.25f, Spacing = 95, BesideScale = 0.9f;

    [Node] Label text;
    /// <summary>The red shield behind the current level.</summary>
    [Node] Node midBg;

    /// <param name="place">0 is the middle; beyond the neighbours nothing shows.</param>
    public void Show(int level, int place, bool slides)
    {
        Node.KillTweens();
        midBg.KillTweens();
        text.Text = $"{level}";
        text.Font = place == 0 ? 30 : 28;
        text.Tone = place == 0 ? "on-red" : "light";
        if (place != 0) text.Color = new Color(0xE8, 0xD4, 0xA8);
        var scale = place switch
        {
            0 => 1,
            -1 or 1 when UiGameLevelPanel.Exists(level) => BesideScale,
            _ => 0,
        };
        var seconds = slides ? Seconds : 0;
        Node.MoveXTo(place * Spacing, seconds);
        Node.ScaleTo(scale, seconds);
        midBg.FadeTo(place == 0 ? 1 : 0, seconds);
    }
}
