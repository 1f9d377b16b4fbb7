namespace Shanmen.Game.Tests;

public sealed class NewDayTests : TestsOnDisk
{
    int days;

    /// <summary>Each start is on the same morning.</summary>
    TestGame Start() => new(folder, player: _ => EventSystem.onBroadcastEvent += (id, _) => days += id == Const.Event_NewDay ? 1 : 0);

    void Expect(TestGame game, int announced, double after = 1)
    {
        game.Run(after);
        Assert.Equal(announced, days);
    }

    [Fact]
    public void ANewDayIsAnnouncedOnceHoweverItComes()
    {
        using (var game = Start())
        {
            Expect(game, 0);
            game.App.RegainFocus(TimeUtil.SecondsUntil(TimeUtil.NextMidnight()) - 3);
            Expect(game, 0);
            Expect(game, 1, after: 5);
            foreach (var (away, announced) in new[] { (TimeUtil.Hour, 1), (3 * TimeUtil.Day, 2), (TimeUtil.Minute, 2) })
            {
                game.App.LoseFocus();
                game.App.RegainFocus(away);
                Expect(game, announced);
            }
            game.App.LoseFocus();
        }
        // For this player the clock was set back by days.
        for (var start = 0; start < 2; start++)
        {
            using var game = Start();
            Expect(game, 3);
            game.App.LoseFocus();
        }
    }
}
