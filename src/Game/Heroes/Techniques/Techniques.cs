namespace Shanmen.Game.Heroes;

/// <summary>The rules of techniques, which are drawn and collected. Each one is in a slot or among the spare ones.</summary>
static class Techniques
{
    /// <summary>Holds where the player has outgrown the table of prices.</summary>
    const int LastPrice = 490;

    public static int Price => StaticData.Rows<Skill>().FirstOrDefault(static row => row.Level >= GameData.Lv)?.SkillCost ?? LastPrice;

    /// <summary>The player's level allows only so many draws in all.</summary>
    public static bool CanDraw => GameData.PlayerInfo.ExtractableCount < StaticData.GetInfo<WorldLvInfo>(GameData.Lv)?.Skill_t;

    /// <summary>In the tutorial of heroes a draw is free, and brings the first technique.</summary>
    public static bool IsTaught => Guides.Runs(GuideType.UnlockTrickGuide);

    public static void TellTutorial() => Guides.Advance(GuideType.UnlockTrickGuide);

    public static int LevelOf(int id) => GameData.PlayerInfo.NowUnLockTrickList[id].level;

    /// <summary>Puts a spare technique into a slot; what was there becomes the last spare one.</summary>
    public static void Place(int id, int slot)
    {
        var former = GameData.PlayerInfo.HeroTrickListUsed[slot];
        GameData.RecordNowTrick(id, slot);
        if (former != 0) GameData.AddOneTrickList(former);
        GameData.DeleteOneTrickList(id);
    }
}
