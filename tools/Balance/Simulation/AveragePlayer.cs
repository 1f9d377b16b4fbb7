using System.Numerics;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;

namespace Shanmen.Game.Balance;

/// <summary>
/// Someone who takes what is free, never pays money and spends sensibly. What he owns stands in a real record, he has earned
/// all of it, and every number comes from the game's own tables and formulas.
/// </summary>
sealed class AveragePlayer
{
    /// <summary>He saves for a workshop that he can pay in so many seconds.</summary>
    public const double Saving = 120;
    /// <summary>Ingots that he keeps for what is worth most: the day's cultivations.</summary>
    public const int Reserve = 300;

    readonly HashSet<Pursuit> ignored;
    readonly Habit[] habits;
    readonly Dictionary<(int Kind, int Grade), SoldierGradeInfo> values = [];
    double? soldierHarm;
    BigInteger? cheapest;
    BigInteger gold, goldBonus;

    public AveragePlayer(HashSet<Pursuit> ignored)
    {
        this.ignored = ignored;
        Heroes = new(this);
        Training = new(this);
        Arena = new(this);
        Boosts = new(this);
        // Incomes first; then what ingots are best spent on.
        habits =
        [
            new Errands(this), new StoreGifts(this), Boosts, Arena, Training, new Bonding(this), new Smithy(this),
            new Shopping(this), Heroes, new Armoury(this), new Altar(this),
        ];
        StaticData.LoadSoldierSkillInfo();
        Reckon();
    }

    public PlayerInfo Record { get; } = GameData.PlayerInfo;
    public Calendar Calendar { get; } = new();
    public HeroLine Heroes { get; }
    public Training Training { get; }
    public ArenaLadder Arena { get; }
    public Boosts Boosts { get; }

    /// <summary>Gold a second that the last enemies brought.</summary>
    public double Income { get; set; }

    /// <summary>The boss of his best level has got away from him.</summary>
    public bool IsHeldUp { get; set; }

    public bool MayRetreat => Has(FunctionType.Drill) && Record.Level >= UITrainPanel.GetTrainLevel();

    /// <summary>Ingots that he puts aside beyond his reserve.</summary>
    public int SavesFor { get; set; }

    /// <summary>Ingots by what they went into.</summary>
    public SortedDictionary<string, int> Spent { get; } = [];

    /// <summary>In the first hour, the most seconds of his income that he lacked for the cheapest grade.</summary>
    public double LongestWait { get; private set; }

    /// <summary>The same while he couldn't buy a coin ticket either.</summary>
    public double LongestIdle { get; private set; }

    public event Action<int>? Opened;

    public bool Uses(Pursuit pursuit) => !ignored.Contains(pursuit);

    public bool Has(FunctionType feature) => Record.MaxLevel >= StaticData.GetInfo<FunctionNoticeInfo>((int)feature + 1)!.Level;

    /// <summary>He goes through the screens and does what there is to do.</summary>
    public void LookAround()
    {
        foreach (var habit in habits.Where(habit => habit.IsOpen)) habit.Look();
        Reckon();
    }

    // ---- Incomes and ingots

    public void Earn(BigInteger amount) => gold += amount;

    /// <summary>Gold for a kill before bond and heroes add to it.</summary>
    public BigInteger GoldOf(LevelInfo level, bool isBoss, int boost = 1) =>
        KillRewards.GetEnemyGold(level.Level, level.Monster_Gold_xz * (isBoss ? level.Boss_Gold_xz : 1), goldBonus, boost);

    public void Take(params IEnumerable<Goods> goods) => Take(goods, GoodsSource.Store);

    /// <summary>Pays him, and opens the boxes and lots among it.</summary>
    public void Take(IEnumerable<Goods> goods, GoodsSource source)
    {
        Goods.Pay(goods.Where(IsWanted), source);
        while (GameData.TakeWaitingDraw() is { } draw)
            if (draw.Box is { } box) Goods.GiveGear(GearRolls.GetRandomEquip(box, draw.Source));
            else Goods.GiveHero(HeroRolls.GetRandomEquip(draw.Hero!.Value));
    }

    bool IsWanted(Goods goods) => goods.Kind switch
    {
        GoodsKind.Hero or GoodsKind.HeroDraw or GoodsKind.HeroFragments => Uses(Pursuit.Heroes),
        GoodsKind.Box or GoodsKind.Weapon or GoodsKind.HeadGear => Uses(Pursuit.Gear),
        _ => true,
    };

    /// <summary>The same for a video, for which two bonds pay as well.</summary>
    public void TakeForVideo(params IEnumerable<Goods> goods)
    {
        Take(goods);
        if (StaticData.JibanBuffAdd(JibanBuffType.vedioGold, out var minutes)) Take(new Goods(GoodsKind.GoldHours, 60 / minutes[0]));
        if (StaticData.JibanBuffAdd(JibanBuffType.VedioDiamond, out var ingots)) Take(new Goods(GoodsKind.Ingots, ingots[0]));
    }

    public bool Pay(int ingots, string purpose)
    {
        if (!GameData.IsHaveDiamond(ingots)) return false;
        GameData.UseDiamond(ingots);
        Spent[purpose] = Spent.GetValueOrDefault(purpose) + ingots;
        return true;
    }

    public bool PayFromSurplus(int ingots, string purpose) => GameData.IsHaveDiamond(ingots + Reserve + SavesFor) && Pay(ingots, purpose);

    // ---- Soldiers

    public SoldierGradeInfo ValuesNow(int kind) => ValuesOf(kind, Record.SoldierList[kind].Grade);

    public SoldierGradeInfo ValuesOf(int kind, int grade)
    {
        if (!values.TryGetValue((kind, grade), out var found))
            values.Add((kind, grade), found = StaticData.GetSoldierGradeInfo(kind, grade));
        return found;
    }

    /// <summary>Damage a second of one soldier of each kind, which taps and heroes go by.</summary>
    public double SoldierHarm =>
        soldierHarm ??= Record.SoldierList.Keys.Select(ValuesNow).Sum(soldier => (double)soldier.attack / soldier.attackSpeed);

    /// <summary>Damage a second of all soldiers that he can keep on the field.</summary>
    public double Harm() => Record.SoldierList.Keys.Sum(kind => Bargain.Harm(kind, ValuesNow(kind)));

    /// <summary>
    /// Counts anew after something changed that serves all soldiers. The record keeps gold as text, which is too slow here.
    /// </summary>
    public void Reckon()
    {
        gold += Tools.ToBigNum(Record.Gold);
        Record.Gold = "0";
        goldBonus = StaticData.GoldAddBuff();
        values.Clear();
        soldierHarm = null;
    }

    /// <summary>Puts his gold back into the record, which the game can then go on with.</summary>
    public void HandBack() => Record.Gold = gold.ToString();

    /// <summary>Spends his gold on workshops and grades.</summary>
    public void Shop()
    {
        if (NextKind() is { } kind)
        {
            var price = StaticData.GetSoldierPrice(kind, 0, true);
            if (gold >= price) Open(kind, price);
            else if ((double)(price - gold) < Income * Saving) return;
        }
        if (Record.SoldierList.Count == 0) return;
        while (gold >= Cheapest && Bargain.Best(Record.SoldierList.Values, gold, ValuesOf) is { } soldier)
        {
            gold -= ValuesNow(soldier.ID).price;
            SetGrade(soldier, soldier.Grade + 1);
        }
        if (Calendar.Played < Calendar.Hour && Income > 0) NoteWait((double)(Cheapest - gold) / Income);
    }

    void NoteWait(double seconds)
    {
        LongestWait = Math.Max(LongestWait, seconds);
        if (!Has(FunctionType.Shop) || !GameData.IsHaveDiamond(StaticData.GetInfo<ShopList_Ticket>(1)!.CostCount))
            LongestIdle = Math.Max(LongestIdle, seconds);
    }

    BigInteger Cheapest => cheapest ??= Record.SoldierList.Keys.Min(kind => ValuesNow(kind).price);

    int? NextKind()
    {
        var kind = Record.SoldierList.Count + 1;
        if (kind > StaticData.Rows<OccupationInfo>().Length) return null;
        return Has(kind == 1 ? FunctionType.SoldierUpgrade : FunctionType.SoldierUnlock2 + kind - 2) ? kind : null;
    }

    void Open(int kind, BigInteger price)
    {
        gold -= price;
        GameData.UpgradePlant(kind);
        cheapest = null;
        Reckon();
        Opened?.Invoke(kind);
    }

    void SetGrade(PlantInfo soldier, int grade)
    {
        var skills = StaticData.sdInpowerBuffData;
        soldier.Grade = grade;
        GameData.RefreshSoldierMaxLevel(soldier.ID);
        GameData.UpgradeSoilderInpower(soldier.ID);
        soldierHarm = null;
        cheapest = null;
        if (StaticData.sdInpowerBuffData != skills) values.Clear();
    }

    /// <summary>Level and grades begin again where the first two treasures let them.</summary>
    public void Retreat()
    {
        Training.Cultivate(advanced: true);
        Record.Level = Restart(Record.MaxLevel * 0.85f, TreasureType.TuLongDao);
        foreach (var soldier in Record.SoldierList.Values)
            SetGrade(soldier, Restart(Record.MaxSoldierList[soldier.ID].Grade * 0.95f, TreasureType.YiTianJian));
        IsHeldUp = false;

        static int Restart(float most, TreasureType treasure) =>
            Math.Max(1, Math.Min((int)most, (int)StaticData.GetTreasureEffect(treasure)));
    }
}
