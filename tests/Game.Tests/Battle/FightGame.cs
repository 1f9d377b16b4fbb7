namespace Shanmen.Game.Tests;

/// <summary>A game in its first second of battle, with a record that a test chooses.</summary>
static class FightGame
{
    /// <param name="level">The level that is fought.</param>
    /// <param name="best">The highest level that was ever reached; the same one where it isn't said.</param>
    public static TestGame Start(int level = 1, int best = 0, int seed = 1)
    {
        var game = new TestGame(seed: seed);
        var player = GameData.PlayerInfo;
        player.Level = level;
        player.MaxLevel = Math.Max(level, best);
        player.FunctionTypes = [.. Features.Due(player.MaxLevel)];
        player.MonstersList = [];
        FgManager.Instance!.Init();
        game.RunUntil(() => Runner.enemy is not null, 2, "The first enemy");
        return game;
    }

    /// <summary>The level that opens a feature, for a test that hasn't started its game yet.</summary>
    public static int OpensAt(FunctionType feature) => Tables.Of(TestGame.Content).Find<FunctionNoticeInfo>((int)feature + 1)!.Level;

    public static LevelManager Runner => LevelManager.Instance;

    /// <summary>Who stands on the field, the dying too.</summary>
    public static int Enemies => Runner.enemySite.Children.Count(node => node.Get<Enemy>() is not null);

    public static void Kill() => Runner.enemy!.Hit(Runner.enemy.HP);

    /// <summary>Deploys these heroes, each in its place, and nobody else; 0 leaves a place free.</summary>
    public static void LineUp(params int[] heroes)
    {
        foreach (var id in heroes.Where(id => id != 0))
            GameData.PlayerInfo.HeroListInfo.TryAdd(id, new HeroInfoItem { heroID = id, Grade = 1, starLevel = 1 });
        GameData.PlayerInfo.nowHeroID = [.. heroes, .. new int[3 - heroes.Length]];
        EventSystem.Broadcast(Const.Event_HeroChange);
    }

    /// <summary>The level's boss is on his way, whether or not he was reached before.</summary>
    public static void CallBoss() => UIGamePanel.Instance.StartBoss();

    /// <summary>Calls the boss, and waits until he stands there.</summary>
    public static void MeetBoss(this TestGame game)
    {
        CallBoss();
        game.RunUntil(static () => Runner is { isBoss: true, enemy: not null }, 5, "The boss");
    }
}
