using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Activities;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>The longest absence that is paid for: with the month card, and soldiers who beat every boss up to the last.</summary>
static class AwayBench
{
    const int UnbeatableGrade = 5000;

    public static IEnumerable<Figure> Run()
    {
        var content = Pages.LoadContent();
        using var app = GameStart.Start(content, Pages.Options, GameStart.Main);
        void Frame() => app.Step(1 / 60.0);
        var player = GameData.PlayerInfo;
        MidGame.Fill(player);
        Measure.Times(120, Frame);
        GameData.YueKaVIP(isOpen: true);
        foreach (var kind in player.SoldierList.Values) kind.Grade = UnbeatableGrade;

        var levelBefore = player.Level;
        yield return new("away.worked-out", Measure.Times(1, static () => OffLineTimeCtrl.Fight(TimeUtil.Day))[0], "ms", "≤ 50");
        app.RegainFocus(TimeUtil.Day);
        // It also makes the offer and sets up the new level.
        yield return new("away.longest-step", Measure.Times(60, Frame)[^1], "ms", "≤ 100");
        yield return new("away.levels", player.Level - levelBefore, "levels", $"≥ {2 * OffLineTimeCtrl.MinutesFought}");
    }
}
