using Shanmen.Game;
using Shanmen.Game.Tutorial;

namespace Shanmen.Bench;

/// <summary>The record that battles are measured with: eight workshops and three heroes, after a retreat, with nothing to learn.</summary>
static class School
{
    public static void Found()
    {
        var player = new PlayerInfo(TimeUtil.GetTimeStamp()) { Lv = 30, Level = 37, MaxLevel = 100 };
        player.GuideTypes = [.. Enum.GetValues<GuideType>().Except([GuideType.Count])];
        player.FunctionTypes = [.. Features.Due(player.MaxLevel)];
        GameData.SaveNewPlayerInfo(player);
        for (var kind = 1; kind <= 8; kind++)
        {
            GameData.UpgradePlant(kind);
            GameData.UpgradePlant(kind, 120);
        }
        foreach (var (place, hero) in ((int[])[5, 4, 8]).Index())
        {
            GameData.UnlockNewHero(hero);
            GameData.ChangeUpHero(hero, place);
        }
    }
}
