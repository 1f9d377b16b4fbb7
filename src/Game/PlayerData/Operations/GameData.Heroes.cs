namespace Shanmen.Game;

/// <summary>Heroes: levels, stars, places in the line-up, bonds, inner power and techniques.</summary>
public sealed partial class GameData
{
    static string? HeroName(int id) => StaticData.GetInfo<HeroInfo>(id)?.Name;

    /// <summary>Gives a hero who isn't owned yet, with his inner powers.</summary>
    public static void UnlockNewHero(int heroID)
    {
        App.Current.Log.Info($"解锁{heroID}");
        if (!PlayerInfo.HeroListInfo.TryAdd(heroID, new() { heroID = heroID, Grade = 1, starLevel = 1 }))
        {
            App.Current.Log.Error("英雄已存在！！！");
            return;
        }
        // First, because listeners to the inner powers' event show the soldiers' values.
        RefreshHeroBuffs();
        UnlockHeroInpower(heroID);
        AddHeroUpStarDebris(heroID, 0);
        ADManager.SendEvent("hero_unlock", new() { ["hero_name"] = HeroName(heroID) });
    }

    static void RefreshHeroBuffs()
    {
        StaticData.RefreshHeroPuGongAndBeiDongBuff();
        EventSystem.Broadcast(Const.Event_JibanNeiLihuifuChange);
    }

    /// <summary>Gives a hero one more level, which the caller has been paid for.</summary>
    public static void UpgradeHero(int id)
    {
        if (PlayerInfo.HeroListInfo.TryGetValue(id, out var hero))
        {
            hero.Grade++;
            RefreshHeroBuffs();
            if (hero.Grade == StaticData.GetHeroMaxLevel(id, 0)) ChangePlayerInfoLiBao(HeroPack, 0);
            ADManager.UMSengEvent("grade_xk", $"{HeroName(id)}{hero.Grade}");
        }
        else
        {
            App.Current.Log.Error("对未获得的侠客进行了升级操作！！");
            UnlockNewHero(id);
            ADManager.UMSengEvent("grade_xk", $"{HeroName(id)}1");
            ADManager.UMSengEvent("star_xk", $"{HeroName(id)}1");
        }
        Changed(Const.Event_HeroDataChange);
        RecordDayRewardCount(nameof(PlayerInfo.DayReward_UpHeroLevel));
    }

    /// <summary>Gives a hero one more star, which the caller has been paid for.</summary>
    public static void HeroStarUp(int heroID)
    {
        if (!PlayerInfo.HeroListInfo.TryGetValue(heroID, out var hero)) return;
        hero.starLevel++;
        ADManager.UMSengEvent("star_xk", $"{HeroName(heroID)}{hero.starLevel}");
        Changed(Const.Event_HeroDataChange);
    }

    /// <summary>Puts a hero into a place of the line-up; 0 empties it.</summary>
    public static void ChangeUpHero(int heroID, int index) =>
        Change(player => Place(player.nowHeroID, index, heroID), Const.Event_HeroChange);

    /// <summary>Fragments for the hero's next star; none where there is no hero or no further star.</summary>
    public static int? NextStarPrice(int heroID) =>
        (StaticData.GetInfo<HeroInfo>(heroID), PlayerInfo.HeroListInfo.TryGet(heroID)?.starLevel) switch
        {
            ({ } hero, 1) => hero.Patch_use1,
            ({ } hero, 2) => hero.Patch_use2,
            ({ } hero, 3) => hero.Patch_use3,
            ({ } hero, 4) => hero.Patch_use4,
            _ => null,
        };

    public static void AddHeroUpStarDebris(int heroID, int num)
    {
        AddTo(PlayerInfo.HeroUpStarDebris, heroID, num);
        if (PlayerInfo.HeroUpStarDebris[heroID] >= NextStarPrice(heroID) && !PlayerInfo.NewHeroShowRedPoint.Contains(heroID))
            PlayerInfo.NewHeroShowRedPoint.Add(heroID);
        Report("get_items", HeroName(heroID) + "碎片", "商城：侠客商店", num, PlayerInfo.HeroUpStarDebris[heroID]);
        Changed(Const.Event_HeroDebirsChange);
    }

    public static bool UseHeroUpStarDebris(int heroID, int num)
    {
        if (!PlayerInfo.HeroUpStarDebris.TryGetValue(heroID, out var held) || held < num) return false;
        AddTo(PlayerInfo.HeroUpStarDebris, heroID, -num);
        Report("cost_items", HeroName(heroID) + "碎片", "侠客升星", num, held - num, itemField: "item_type");
        Changed(Const.Event_HeroDebirsChange);
        return true;
    }

    /// <summary>Gives hero experience books, which the player sees as pills (侠客丹).</summary>
    public static void AddHeroUpLevelDebris(int num, GetExpBookType getType = GetExpBookType.关卡)
    {
        PlayerInfo.HeroUpLevelDebris = Sum(PlayerInfo.HeroUpLevelDebris, num);
        Report("get_items", "经验书", $"{getType}", num, PlayerInfo.HeroUpLevelDebris, itemField: "item_type");
        Changed(Const.Event_HeroExpBookChange);
    }

    public static bool UseHeroUpLevelDebris(int num) => Spend(ref PlayerInfo.HeroUpLevelDebris, num, Const.Event_HeroExpBookChange);

    /// <summary>True when the fragments cover the next star. Beyond the last one the table names a price that nobody reaches.</summary>
    public static bool CalculateHeroCanUpStar(int heroID)
    {
        var price = NextStarPrice(heroID) ?? StaticData.GetInfo<HeroInfo>(heroID)?.Patch_use5;
        return PlayerInfo.HeroListInfo.ContainsKey(heroID) && PlayerInfo.HeroUpStarDebris.TryGet(heroID) >= price;
    }

    /// <summary>True when the books cover the next level, and there is one.</summary>
    public static bool CalculateHeroCanUpLevel(int heroID) =>
        PlayerInfo.HeroListInfo.TryGetValue(heroID, out var hero)
        && PlayerInfo.HeroUpLevelDebris >= UpLevelCost(hero.Grade)
        && hero.Grade < StaticData.GetHeroMaxLevel(heroID, 0);

    /// <summary>Experience books that a hero of this level needs for the next one.</summary>
    public static int UpLevelCost(int level)
    {
        var price = 2;
        for (var i = 1; i < level; i++) price = (int)(i * 0.058f + price);
        return price;
    }

    /// <summary>Makes a bond between heroes work. One that works already stays as it is.</summary>
    public static void UnLockNewJiban(int jibanID)
    {
        if (PlayerInfo.UnLockJibanList.Contains(jibanID)) return;
        Change(player => player.UnLockJibanList.Add(jibanID),
            Const.Event_JibanNeiLihuifuChange, Const.Event_JibanJiNengXuliChange, Const.Event_JibanUnlock);
    }

    /// <summary>Gives a hero his two inner powers, at level 1.</summary>
    public static void UnlockHeroInpower(int heroID)
    {
        if (StaticData.GetInfo<HeroInfo>(heroID) is not { } hero) return;
        var powers = new HeroInpowerInfo
        {
            battleInpowerID = hero.HeroBattleMagicID, battleInpowerLevel = 1,
            standbyInpowerID = hero.HeroStandbyMagicID, standbyInpowerLevel = 1,
        };
        if (PlayerInfo.InPowerListInfo.TryAdd(heroID, powers)) Changed(Const.Event_HeroInpowerChange);
    }

    /// <summary>Puts a technique into a slot; 0 empties it.</summary>
    public static void RecordNowTrick(int trickID, int index) =>
        Change(player => Place(player.HeroTrickListUsed, index, trickID), Const.Event_HeroTrickChange);

    /// <summary>Puts a technique among those that stand in no slot.</summary>
    public static void AddOneTrickList(int trickID) => Change(player => player.HeroTrickListUnuse.Add(trickID));

    public static void DeleteOneTrickList(int trickID) => Change(player => player.HeroTrickListUnuse.Remove(trickID));

    /// <summary>Gives a technique that isn't owned yet.</summary>
    public static void AddOneTrickDic(int trickID)
    {
        if (PlayerInfo.NowUnLockTrickList.TryAdd(trickID, new() { trickID = trickID, level = 1 })) AddOneTrickList(trickID);
    }

    public static void LevelUpOneTrickDic(int trickID)
    {
        if (!PlayerInfo.NowUnLockTrickList.TryGetValue(trickID, out var trick)) return;
        trick.level++;
        Save();
        ADManager.SendEvent("neigong_levelup",
            new() { ["hero_name"] = StaticData.GetInfo<SkillInfo>(trickID)?.Name, ["aflev"] = trick.level });
    }

    /// <summary>Counts a draw of a technique.</summary>
    public static void AddExtractableCount() => Change(player => player.ExtractableCount++);

    // ---- Nothing in the game calls these.

    /// <summary>Tells of the line-up; the places themselves are <see cref="ChangeUpHero"/>'s.</summary>
    public static void RecordNowHero(int heroID) => Changed(Const.Event_HeroChange);

    /// <summary>Raises both inner powers of a hero for manuals.</summary>
    public static bool InpowerLevelUp_All(int heroID, HeroInpowerUpCost cost)
    {
        if (!PlayerInfo.InPowerListInfo.TryGetValue(heroID, out var powers) || !(PlayerInfo.HeroInpowerGoods > cost)) return false;
        PlayerInfo.HeroInpowerGoods -= cost;
        powers.battleInpowerLevel++;
        powers.standbyInpowerLevel++;
        Report("初阶功法", "侠客功法升级", cost.ChuGongFa);
        Report("中阶功法", "商城：侠客商店", cost.ZhongGongFa);
        Report("高阶功法", "商城：侠客商店", cost.GaoGongFa);
        ADManager.SendEvent("hero_gongfa_levelup", new() { ["hero_name"] = HeroName(heroID), ["aflev"] = powers.battleInpowerLevel });
        Changed(Const.Event_HeroInpowerChange);
        return true;

        static void Report(string item, string method, int count)
        {
            if (count != 0) ADManager.SendEvent("cost_items", new() { ["item_name"] = item, ["method"] = method, ["coin_num"] = count });
        }
    }

    public static void AddInpowerGoods(HeroInpowerUpCost cost)
    {
        Change(player => player.HeroInpowerGoods += cost);
        var (item, count) = cost switch
        {
            { ChuGongFa: not 0 } => ("初阶功法", cost.ChuGongFa),
            { ZhongGongFa: not 0 } => ("中阶功法", cost.ZhongGongFa),
            { GaoGongFa: not 0 } => ("高阶功法", cost.GaoGongFa),
            _ => ("", 0),
        };
        ADManager.SendEvent("get_items", new() { ["item_name"] = item, ["method"] = "商城：侠客商店", ["item_num"] = count });
    }
}
