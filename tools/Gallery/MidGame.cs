using Shanmen.Game.Tutorial;

namespace Shanmen.Gallery;

/// <summary>
/// A player who has come half the way: he knows every tutorial, the features of his level are open, and of most things he
/// owns some and lacks others.
/// </summary>
public static class MidGame
{
    const int BattleLevel = 60, PlayerLevel = 18, SoldierKinds = 7, RowsOfAPiece = 5;

    /// <param name="player">The record of the running game, still a new player's.</param>
    public static void Fill(PlayerInfo player)
    {
        player.Level = player.MaxLevel = BattleLevel;
        player.GuideTypes = [.. Enum.GetValues<GuideType>().Where(guide => guide != GuideType.Count)];
        player.FunctionTypes = [.. Features.Due(BattleLevel)];
        player.NowMissionIndex = 36;
        GameData.Lv = PlayerLevel;
        player.Exp = StaticData.GetInfo<WorldLvInfo>(PlayerLevel)!.Exp * 3 / 5;
        FillPurse(player);
        AddSoldiers(player);
        AddHeroes(player);
        FillForge(player);
        StudyManuals();
        AddTreasures();
        // What he gained here is no news to him.
        player.NewLibaoNeedPopUp = false;
        player.NowShowLiBao = 0;
    }

    static void FillPurse(PlayerInfo player)
    {
        player.Gold = "497168";
        GameData.Diamond = 2680;
        GameData.Medal = 860;
        player.HeroUpLevelDebris = 420;
        player.Horcrux_arms = 135;
        player.Horcrux_hemet = 40;
        player.HeroInpowerGoods = new() { ChuGongFa = 60, ZhongGongFa = 12, GaoGongFa = 2 };
    }

    /// <summary>Each kind has its first gear, and the first three kinds a second piece of each sort, with two to four stars.</summary>
    static void AddSoldiers(PlayerInfo player)
    {
        for (var kind = 1; kind <= SoldierKinds; kind++)
        {
            GameData.UpgradePlant(kind);
            GameData.UpgradePlant(kind, 93 - 8 * kind);
        }
        for (var kind = 1; kind <= 3; kind++)
        {
            var stars = 5 - kind;
            var row = RowsOfAPiece + stars - 1;
            GameData.GetNewSoliderWeaponEq(StaticData.Rows<SoldierArms>().Where(arms => arms.SoldierID == kind).ElementAt(row), stars);
            GameData.GetNewSoliderHeadEq(StaticData.Rows<SoldierHelmet>().Where(head => head.SoldierID == kind).ElementAt(row), stars);
            GameData.GetNewSoliderBodyEq(StaticData.Rows<SoldierSkin>().Where(skin => skin.SoldierID == kind).ElementAt(row));
        }
    }

    /// <summary>Three fight, three wait, and of a seventh he has only fragments.</summary>
    static void AddHeroes(PlayerInfo player)
    {
        ReadOnlySpan<(int Id, int Level, int Stars, int Fragments)> heroes =
            [(5, 26, 3, 12), (1, 25, 2, 45), (10, 15, 1, 6), (4, 12, 2, 0), (3, 5, 1, 20), (8, 1, 1, 0)];
        foreach (var (id, level, stars, fragments) in heroes)
        {
            GameData.UnlockNewHero(id);
            player.HeroListInfo[id].Grade = level;
            player.HeroListInfo[id].starLevel = stars;
            player.HeroUpStarDebris[id] = fragments;
        }
        player.HeroUpStarDebris[2] = 8;
        player.nowHeroID = [heroes[0].Id, heroes[1].Id, heroes[2].Id];
        StaticData.RefreshHeroPuGongAndBeiDongBuff();
    }

    /// <summary>Seven are open, of which one is untouched.</summary>
    static void StudyManuals()
    {
        ReadOnlySpan<(int Id, int Level)> manuals = [(3, 24), (1, 18), (2, 16), (4, 5), (5, 2), (6, 5)];
        foreach (var (id, level) in manuals)
            while (Manual.Of(id).Level < level) Manual.Of(id).Raise();
    }

    /// <summary>Two are unlocked, and he has the fragments for a level of the first.</summary>
    static void AddTreasures()
    {
        TreasureCtro.UnLockNewTreasure();
        TreasureCtro.Of(TreasureType.TuLongDao).Level = 5;
        TreasureCtro.Of(TreasureType.TuLongDao).Debirs = 6;
        TreasureCtro.Of(TreasureType.YiTianJian).Level = 2;
    }

    /// <summary>Two stones that could be merged, a better one, and an empty table.</summary>
    static void FillForge(PlayerInfo player)
    {
        player.ForgePlantList[0] = player.ForgePlantList[1] = 3;
        player.ForgePlantList[2] = player.NowMaxForgeStoneID = 6;
        player.ForgeStoneCount = 14;
        player.ForgeMaxStoneCount = 20;
    }
}
