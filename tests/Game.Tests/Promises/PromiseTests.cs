using System.Globalization;
using System.Text.RegularExpressions;

namespace Shanmen.Game.Tests;

/// <summary>
/// Whatever tells what it gives is switched on, row by row and level by level. Each number that the game works with must then have
/// changed as its text says, or not at all. A new row is tried without further ado; new words are added to <see cref="Promise"/>.
/// </summary>
public sealed class PromiseTests : IDisposable
{
    /// <summary>Far on, where small bonuses have long drowned in large ones.</summary>
    const int Grade = 550, Level = 300, GoldManual = 2, GoldManualLevel = 150;

    /// <summary>The hero whose stunt is looked at.</summary>
    const int Hero = 1;

    /// <summary>What shows only when somebody fights, marches or watches a video; other tests play that.</summary>
    static readonly string[] playedElsewhere =
    [
        // PromisesInAFightTests
        "出手时有", "打中时有", "上阵时有", "的机会倒下后", "的机会满血复活", "侠客蓄力加快",
        // ManualTests and TreasureTests
        "锻造运气", "跳过敌人", "^攻击速度", "多跳过一名敌人的机会",
        // VideoTests
        "观影奖励多得",
    ];

    readonly TestGame game = TestGame.Quiet();
    readonly List<string> broken = [];

    public PromiseTests()
    {
        // Gear comes and goes here as it never does for a player.
        game.HasImpossibleRecord = true;
        Player.Level = Player.MaxLevel = Level;
        foreach (var kind in Kinds)
        {
            GameData.UpgradePlant(kind);
            Player.SoldierList[kind].Grade = Player.MaxSoldierList[kind].Grade = Grade;
        }
        Player.soldierWeaponList.Clear();
        Player.soldierHeadList.Clear();
        Player.soldierBodyList.Clear();
        StaticData.SESkillBuffRefresh();
    }

    static PlayerInfo Player => GameData.PlayerInfo;

    static IEnumerable<int> Kinds => StaticData.Rows<OccupationInfo>().Select(row => row.SoldierID);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void PassiveSkills(bool besideBonds)
    {
        while (Manual.Of(GoldManual).Level < GoldManualLevel) Manual.Of(GoldManual).Raise();
        if (besideBonds) foreach (var bond in StaticData.Rows<JiBanList>()) GameData.UnLockNewJiban(bond.ID);
        var before = Measure();
        foreach (var hero in KnownHero.All)
        {
            var skill = new SkillOfHero(hero, HeroSkillGenre.BeiDong);
            GameData.UnlockNewHero(hero.ID);
            Check(before, $"{hero.Row.Name}, {skill.Description(skill.Level)}");
            foreach (var level in skill.StepLevels)
            {
                while (hero.Level < level) GameData.UpgradeHero(hero.ID);
                Check(before, $"{hero.Row.Name}, {skill.Description(skill.Level)}");
            }
            Player.HeroListInfo.Remove(hero.ID);
            StaticData.RefreshHeroPuGongAndBeiDongBuff();
        }
        AssertKept();
    }

    [Fact]
    public void Bonds()
    {
        var before = Measure();
        foreach (var bond in StaticData.Rows<JiBanList>())
        {
            GameData.UnLockNewJiban(bond.ID);
            Check(before, Plain(bond.Text(longestLine: 100)));
            Player.UnLockJibanList.Clear();
        }
        AssertKept();
    }

    [Fact]
    public void SkillsOfSoldiers()
    {
        foreach (var kind in Kinds) Reach(kind, 1);
        var before = Measure();
        foreach (var kind in Kinds)
        {
            foreach (var stage in StaticData.Rows<SkillBaseInfo>())
            {
                Reach(kind, stage.UnLockLevel);
                var open = StaticData.GetSoldierSkillInfo(kind).Zip(Player.SkillListInfo[kind]).Where(skill => skill.Second.Grade > 0);
                var texts = open.Select(skill => Plain(StaticData.GetSoldierSkillText(skill.First, skill.Second.Grade))).ToList();
                Check(before, $"Kind {kind}, {string.Join(' ', texts)}", texts.SelectMany(text => Promise.In(text, kind)));
            }
            Reach(kind, 1);
        }
        AssertKept();

        static void Reach(int kind, int grade)
        {
            Player.SoldierList[kind].Grade = Player.MaxSoldierList[kind].Grade = grade;
            GameData.UpgradeSoilderInpower(kind);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WeaponsAndHeadGear(bool isArms)
    {
        var before = Measure();
        foreach (var row in GearPiece.AllRows(isArms))
        {
            if (isArms) GameData.GetNewSoliderWeaponEq(StaticData.GetInfo<SoldierArms>(row.RowID)!, row.Quality);
            else GameData.GetNewSoliderHeadEq(StaticData.GetInfo<SoldierHelmet>(row.RowID)!, row.Quality);
            row.Owned!.level = row.HighestLevel;
            var piece = GearPiece.Of(row.Key, isArms);
            var promises = piece.Values.SelectMany(value => Of(value, piece.SoldierID)).ToList();
            // It has the skills of its stars from the second on.
            for (var stars = 2; stars <= piece.Quality; stars++)
            {
                var text = (piece with { Quality = stars }).SkillText;
                AssertKnown(text);
                promises.AddRange(Promise.In(text, piece.SoldierID));
            }
            Check(before, $"{piece.Name} with {piece.Quality} stars, {piece.SkillText}", promises);
            (isArms ? Player.soldierWeaponList : Player.soldierHeadList).Clear();
            StaticData.SESkillBuffRefresh();
        }
        AssertKept();

        static IEnumerable<Promise> Of(GearValue value, int kind)
        {
            var how = value.Type switch
            {
                SoldierEquipType.gongjisudu or SoldierEquipType.yongqi => Change.Set,
                SoldierEquipType.fangyuli => Change.Add,
                _ => Change.Raise,
            };
            // As the soldiers' page explains it: 同时提升攻击力和体力.
            string[] raised = value.Type == SoldierEquipType.menpaiweiwang ? ["攻击", "体力"] : [value.Title.Replace("攻击力", "攻击")];
            return from name in raised
                   from inArena in (bool[])[false, true]
                   select new Promise(new(name, kind, inArena), value.Title, how, value.Number);
        }
    }

    /// <summary>A skin has no words: its icon is that of a value which the soldiers' page explains.</summary>
    [Fact]
    public void Skins()
    {
        var before = Measure();
        foreach (var row in StaticData.Rows<SoldierSkin>())
        {
            GameData.GetNewSoliderBodyEq(row);
            var value = StaticData.Rows<SoliderPropertyTips>().First(tip => tip.Icon == row.BuffIcon).Title;
            Check(before, $"自身{value}提升{new SkinPiece(GameData.GearKey(row.ID)).BonusText}", row.SoldierID);
            Player.soldierBodyList.Clear();
        }
        AssertKept();
    }

    [Fact]
    public void Manuals()
    {
        const int EnoughLevels = 30;
        var before = Measure();
        foreach (var manual in Manual.All)
        {
            while (!manual.IsAtCap && manual.Level < EnoughLevels)
            {
                manual.Raise();
                Check(before, manual.Row.BuffTypeString + manual.InWords(manual.Total));
            }
            Player.TrainBuff = new();
        }
        AssertKept();
    }

    [Fact]
    public void Treasures()
    {
        var before = Measure();
        foreach (var treasure in TreasureCtro.TreasureData.TreasureInfo.Values)
        {
            treasure.UnLock();
            do
            {
                var row = treasure.GetUpConfig();
                var text = string.Format(CultureInfo.InvariantCulture, treasure.GetBaseInfo().Prefix, row.Effect);
                AssertKnown(text);
                Check(before, text, [.. Promise.In(text), .. Promise.In($"全体弟子攻击力+{row.Addtion}%")]);
            }
            while (treasure.FreeUpTreasure());
            treasure.Level = 0;
            treasure.IsLock = true;
        }
        AssertKept();
    }

    [Fact]
    public void BuffsForPrestige()
    {
        var before = Measure();
        foreach (var row in StaticData.Rows<RankStoreList>())
        {
            GameData.GetNewRankBuff(row.ID, RankBuffs.ChangeToSecond(row));
            Check(before, RankBuffs.Raised(row) + Plain(RankBuffs.Bonus(row)));
            GameData.RankBuffFinish(row.ID);
        }
        AssertKept();
    }

    /// <summary>What the page of the month card lists. Time away is played by ComingBackTests.</summary>
    [Theory]
    [InlineData("内力上限提高到150", 150)]
    [InlineData("悬赏多一", 1)]
    [InlineData("每日多修炼一次", 1)]
    [InlineData("游历粮草更多", 0)]
    [InlineData("可用元宝加速", 1)]
    public void PrivilegesOfTheMonthCard(string words, int promised)
    {
        GameData.RenewDailyTasks();
        var before = Privilege();
        MonthCard.Open();
        var now = Privilege();
        Assert.True(now > before && (promised == 0 || now == promised || now - before == promised), $"{words}: {before} became {now}.");
        UIYueKaPop.Open();
        Assert.Contains(game.Find("UIYueKaPop")!.All<Label>(), label => label.Text.Contains(words));

        double Privilege() => words[0] switch
        {
            '内' => GameData.MostMagicPower,
            '悬' => DailyTask.Today.Count(),
            '每' => GameData.MostCultivations,
            '可' => MonthCard.GrantsPrivilege() ? 1 : 0,
            _ => Rations(),
        };

        static int Rations()
        {
            var held = Player.EctypeData.EctypeRice;
            GameData.ChangeEctypeRice(isUse: false);
            return Player.EctypeData.EctypeRice - held;
        }
    }

    /// <summary>All that can be promised, as the game has it at this moment.</summary>
    static Dictionary<Value, double> Measure()
    {
        var (gold, medals) = RetreatRewards.Offer(Level);
        var values = new Dictionary<Value, double>
        {
            [new("铜钱")] = (double)KillRewards.GoldPaid(KillRewards.GetEnemyGold(Level, 1, StaticData.GoldAddBuff())),
            [new("元气")] = RetreatRewards.Paid(medals, advanced: false).Total,
            [new("高阶元气")] = 100.0 * RetreatRewards.AdvancedMedals(medals) / medals,
            [new("修炼铜钱")] = (double)gold,
            [new("重新出发")] = GameData.LevelAfterRetreat,
            [new("保留等级")] = GameData.GradeAfterRetreat(1),
            [new("潜心修炼")] = GameData.MostCultivations,
            [new("内力等待")] = StaticData.JibanNeiLiHuiFu(),
            [new("绝技内力")] = Tools.ToInt(StaticData.GetSkillAndJuejiParameter(Hero, Hero, isJueJi: true, out _)[3]),
            [new("蓄力速度")] = StaticData.GetHeroInfoSetStar(Hero, 1, 1).skillSpeed,
        };
        foreach (var kind in Kinds)
        {
            Add(StaticData.GetSoldierGradeInfo(kind, Grade), inArena: false);
            Add(StaticData.GetSoldierGradeInfoInRank(kind, Grade), inArena: true);

            void Add(SoldierGradeInfo soldier, bool inArena)
            {
                values[new("攻击", kind, inArena)] = (double)soldier.attack;
                values[new("体力", kind, inArena)] = (double)soldier.hp;
                values[new("攻击速度", kind, inArena)] = soldier.attackSpeed;
                values[new("致命一击", kind, inArena)] = soldier.critical;
                values[new("致命伤害", kind, inArena)] = soldier.damage;
                values[new("防御力", kind, inArena)] = soldier.defense;
                values[new("受到的伤害", kind, inArena)] = soldier.downHurt;
                values[new("勇气", kind, inArena)] = soldier.courage;
                if (!inArena) values[new("训练时间", kind)] = soldier.productionTime;
            }
        }
        return values;
    }

    void Check(Dictionary<Value, double> before, string text, int own = 0)
    {
        AssertKnown(text);
        Check(before, text, Promise.In(text, own));
    }

    void Check(Dictionary<Value, double> before, string what, IEnumerable<Promise> promises)
    {
        var all = promises.ToLookup(promise => promise.Of);
        var wrong = new List<string>();
        foreach (var (value, now) in Measure())
        {
            var due = Promise.Due(before[value], all[value]);
            if (!IsKept(value, due, now)) wrong.Add($"{value} went from {before[value]:G4} to {now:G4}, not to {due:G4}");
        }
        if (wrong.Count == 0) return;
        var others = wrong.Count > 1 ? $" (and {wrong.Count - 1} more)" : "";
        broken.Add($"{wrong[0]}{others}: {what}");
    }

    /// <summary>Whole numbers lose what is behind the point.</summary>
    static bool IsKept(Value value, double due, double now) =>
        Math.Abs(now - due) < Math.Max(0.002 * due, value.Name is "攻击速度" or "致命一击" or "致命伤害" or "训练时间" ? 0 : 0.999);

    void AssertKnown(string text)
    {
        if (!Promise.In(text, own: 1).Any() && !playedElsewhere.Any(words => Regex.IsMatch(text, words)))
            broken.Add($"Nobody measures what this promises: {text}");
    }

    void AssertKept() => Assert.True(broken.Count == 0, $"{broken.Count} promises are broken:\n{string.Join('\n', broken.Take(40))}");

    static string Plain(string text) => Regex.Replace(text, "<[^>]+>", "");
}
