using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>What an average player owns beside soldiers and gold when he reaches a level, as it is typed into the test panel: a field and its numbers.</summary>
static class Belongings
{
    /// <summary>What the test panel can't make up for, the simulated player leaves alone as well.</summary>
    public static readonly Pursuit[] LeftAlone = [Pursuit.Gifts, Pursuit.Bonds, Pursuit.Dungeons];

    /// <summary>By level, up to this one.</summary>
    public static Dictionary<int, (string Field, string Numbers)[]> UpTo(int level)
    {
        using var app = new App(TestGame.Content, new() { Seed = 1 });
        var play = new Playthrough(level, [.. LeftAlone]);
        return play.Run().ToDictionary(passed => passed.Level + 1, _ => Of(play.Record).ToArray());
    }

    static IEnumerable<(string, string)> Of(PlayerInfo player)
    {
        foreach (var hero in player.HeroListInfo.Values) yield return ("hero", $"{hero.heroID} {hero.Grade} {player.nowHeroID.IndexOf(hero.heroID) + 1}");
        foreach (var (key, piece) in player.soldierWeaponList) yield return ("weapon", $"{key} {piece.quality} {piece.level}");
        foreach (var (key, piece) in player.soldierHeadList) yield return ("head", $"{key} {piece.quality} {piece.level}");
        foreach (var manual in player.TrainLevelInfo.Values)
            if (manual.nowLevel > 0) yield return ("manual", $"{manual.trainID} {manual.nowLevel}");
        foreach (var treasure in player.TreasureData?.TreasureInfo.Values ?? Enumerable.Empty<TreasureItemData>())
            if (!treasure.IsLock) yield return ("treasure", $"{treasure.Id} {treasure.Level}");
    }
}
