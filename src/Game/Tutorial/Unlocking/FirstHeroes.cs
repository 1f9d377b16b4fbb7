namespace Shanmen.Game.Tutorial;

/// <summary>
/// Until a tutorial leads the player to his heroes, one joins him with each place that opens in the line-up.
/// </summary>
static class FirstHeroes
{
    static (FunctionType Place, int Hero)[] All => [(FunctionType.Hero, 5), (FunctionType.HeroPos2, 1), (FunctionType.HeroPos3, 3)];

    public static void Join()
    {
        if (UIManager.Knows(nameof(GuideType.UnlockTrickGuide))) return;
        for (var i = 0; i < All.Length; i++)
        {
            var (place, hero) = All[i];
            if (!UIFunctionNotice.IsUnlockFunction(place) || GameData.PlayerInfo.HeroListInfo.ContainsKey(hero)) continue;
            GameData.UnlockNewHero(hero);
            GameData.ChangeUpHero(hero, i);
        }
    }
}
