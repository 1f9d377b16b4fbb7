using System.Numerics;

namespace Shanmen.Game.Balance;

/// <summary>
/// Someone who plays neither well nor badly: he buys the best upgrade that he can afford, opens workshops, trains manuals.
/// What he owns stands in a real record, and every number comes from the game's own formulas.
/// </summary>
sealed class AveragePlayer
{
    /// <summary>The manuals that everybody trains, and the share of his medals that a level of another may cost.</summary>
    const string Attack = "易筋经", Health = "铁布衫", Gold = "飞龙探云手";
    const double ForOtherManuals = 0.15;

    /// <summary>The battle levels after which a piece of gear gets its next star and its next level.</summary>
    const int LevelsPerStar = 70, LevelsPerGearLevel = 8;

    /// <summary>The battle level at which he finds the second and the third weapon and head piece of a kind.</summary>
    static int FoundAt(int kind, int piece) => piece switch { 0 => 1, 1 => 55 + 12 * kind, _ => 140 + 15 * kind };

    readonly PlayerInfo record = GameData.PlayerInfo;
    readonly HashSet<FunctionType> ignored;
    readonly Dictionary<(int Kind, int Grade), SoldierGradeInfo> values = [];
    double? soldierHarm;
    BigInteger gold;

    public AveragePlayer(HashSet<FunctionType> ignored)
    {
        this.ignored = ignored;
        gold = BigInteger.Parse(record.Gold);
        Heroes = new(this);
        StaticData.LoadSoldierSkillInfo();
    }

    public PlayerInfo Record => record;
    public HeroLine Heroes { get; }
    public BigInteger Purse => gold;
    public int Medals { get; private set; }
    public int MedalsEver { get; private set; }
    public event Action<int>? Opened;

    /// <summary>Whether he makes use of a feature when it opens.</summary>
    public bool Uses(FunctionType feature) => !ignored.Contains(feature);

    /// <summary>Whether it is open to him, and not one that he is told to leave alone.</summary>
    public bool Has(FunctionType feature) =>
        Uses(feature) && StaticData.GetInfo<FunctionNoticeInfo>((int)feature + 1) is { } row && record.MaxLevel >= row.Level;

    public void Earn(BigInteger amount) => gold += amount;

    public void EarnMedals(int amount)
    {
        Medals += amount;
        MedalsEver += amount;
        Train();
    }

    public SoldierGradeInfo ValuesOf(int kind) => ValuesOf(kind, record.SoldierList[kind].Grade);

    SoldierGradeInfo ValuesOf(int kind, int grade)
    {
        if (!values.TryGetValue((kind, grade), out var found)) values.Add((kind, grade), found = StaticData.GetSoldierGradeInfo(kind, grade));
        return found;
    }

    /// <summary>Damage a second of one soldier of each kind, which taps and heroes go by.</summary>
    public double SoldierHarm => soldierHarm ??= (double)StaticData.GetAllSoldierHarm();

    /// <summary>Something changed that counts for all soldiers.</summary>
    void Forget()
    {
        values.Clear();
        soldierHarm = null;
    }

    /// <summary>Damage a second of all soldiers that he can keep on the field.</summary>
    public double Harm() => record.SoldierList.Values.Sum(soldier => Bargain.Harm(soldier.ID, ValuesOf(soldier.ID)));

    /// <summary>Gold that he lacks for the cheapest thing to buy; 0 when he could buy something.</summary>
    public BigInteger LacksForNext() => BigInteger.Max(0, record.SoldierList.Values.Select(soldier => ValuesOf(soldier.ID).price).DefaultIfEmpty(0).Min() - gold);

    /// <summary>Spends what he has. For a new workshop he saves when a few minutes bring the gold.</summary>
    /// <param name="income">His gold a second.</param>
    public void Spend(double income)
    {
        if (NextKind() is { } kind)
        {
            var price = StaticData.GetSoldierPrice(kind, 0, true);
            if (gold >= price)
            {
                gold -= price;
                Open(kind);
            }
            else if ((double)(price - gold) < income * 120) return;
        }
        if (!Has(FunctionType.SoldierUpgrade)) return;
        while (Bargain.Best(record.SoldierList.Values, gold, ValuesOf) is { } soldier)
        {
            gold -= ValuesOf(soldier.ID).price;
            SetGrade(soldier, soldier.Grade + 1);
        }
    }

    int? NextKind()
    {
        var next = record.SoldierList.Count + 1;
        for (var kind = next; kind <= 8; kind++)
            if (!record.SoldierList.ContainsKey(kind) && (kind == 1 ? record.MaxLevel > 1 : Has(FunctionType.SoldierUnlock2 + kind - 2))) return kind;
        return null;
    }

    void Open(int kind)
    {
        record.SoldierList.Add(kind, new() { ID = kind, Grade = 1 });
        Grow();
        Opened?.Invoke(kind);
    }

    void SetGrade(PlantInfo soldier, int grade)
    {
        soldier.Grade = grade;
        soldierHarm = null;
        if (StaticData.GetSoldierInpowerLvInfo(grade) is not [_, var level, var ahead]) return;
        var changed = false;
        foreach (var skill in record.SkillListInfo[soldier.ID])
        {
            var reached = skill.SkillID <= ahead ? level : level - 1;
            changed |= reached != skill.Grade;
            skill.Grade = reached;
        }
        if (!changed) return;
        StaticData.InitSDInpowerBuff();
        Forget();
    }

    /// <summary>Soldiers start over, or where a treasure lets them.</summary>
    public void SendSoldiersHome()
    {
        foreach (var soldier in record.SoldierList.Values) SetGrade(soldier, Math.Max(1, Math.Min((int)(soldier.Grade * 0.95f), (int)StaticData.GetTreasureEffect(TreasureType.YiTianJian))));
    }

    /// <summary>The treasures, in the order of their keys, and the features that open them.</summary>
    static readonly FunctionType[] treasures =
        [FunctionType.Drill, FunctionType.HeavenlySword, FunctionType.Flame, FunctionType.SoftHedgehog, FunctionType.SnakeSword, FunctionType.BloodKnife];

    /// <summary>The lesson raises the first treasure this far; later each takes so many battle levels for one of its own.</summary>
    const int FirstTreasureLevel = 5, LevelsPerTreasureLevel = 15;

    void FindTreasures()
    {
        var owned = record.TreasureData ??= new();
        for (var id = 1; id <= treasures.Length; id++)
            if (Has(treasures[id - 1]))
            {
                var since = record.MaxLevel - StaticData.GetInfo<FunctionNoticeInfo>((int)treasures[id - 1] + 1)!.Level;
                owned.TreasureInfo[id] = new() { Id = id, IsLock = false, Level = Math.Min((id == 1 ? FirstTreasureLevel : 1) + since / LevelsPerTreasureLevel, 30) };
            }
    }

    /// <summary>Brings gear, treasures and heroes to what he has by his highest level.</summary>
    public void Grow()
    {
        FindTreasures();
        Heroes.Refresh();
        foreach (var kind in record.SoldierList.Keys)
            for (var piece = 0; piece < 3 && FoundAt(kind, piece) <= record.MaxLevel; piece++)
            {
                var (key, since) = ((kind - 1) * 15 + piece * 5 + 1, record.MaxLevel - FoundAt(kind, piece));
                var stars = Math.Min(1 + since / LevelsPerStar, 5);
                foreach (var owned in (OrderedDictionary<int, SoldierEquipInfo>[])[record.soldierWeaponList, record.soldierHeadList])
                    owned[key] = new() { id = key, soldierID = kind, quality = stars, level = Math.Clamp(since / LevelsPerGearLevel, 1, stars * 5 + 5) };
            }
        StaticData.SESkillBuffRefresh();
        Forget();
    }

    /// <summary>The cheapest level of the three manuals that help everybody; others when they are a trifle.</summary>
    void Train()
    {
        while (true)
        {
            var open = StaticData.Rows<TrainList>().Where(IsOpen).Select(manual => (Manual: manual, Price: ManualValues.MedalArith(manual.Name, LevelOf(manual.TrainID)))).ToList();
            var (best, price) = open.Where(entry => entry.Manual.Name is Attack or Health or Gold || entry.Price < ForOtherManuals * Medals).MinBy(entry => entry.Price);
            if (best == null || price > Medals) return;
            Medals -= price;
            Learn(best);
        }
    }

    int LevelOf(int manual) => record.TrainLevelInfo[manual].nowLevel;

    bool IsOpen(TrainList manual) =>
        (manual.Premise == 0 || LevelOf(manual.Premise) >= manual.Premise_Lv) && (manual.Lv_max == 0 || LevelOf(manual.TrainID) < manual.Lv_max);

    void Learn(TrainList manual)
    {
        var level = ++record.TrainLevelInfo[manual.TrainID].nowLevel;
        var total = manual.BuffType is 4 or 5
            ? StaticData.NumberText(ManualValues.BuffNumArithFloat(manual.Name, level))
            : ManualValues.BuffNumArith(manual.Name, level, ManualValues.Phase(level)).ToString();
        var buffs = record.TrainBuff;
        switch (manual.BuffType)
        {
            case 0: buffs.buff_Attack = total; break;
            case 1: buffs.buff_HPMax = total; break;
            case 2: buffs.buff_Gold = total; break;
            case 3: buffs.buff_HYJJ = total; break;
            case 4: buffs.buff_THGD = total; break;
            case 5: buffs.buff_SHJD = total; break;
            case 6: buffs.buff_FDCX = total; break;
            case 7: buffs.buff_XRSD = total; break;
            case 8: buffs.buff_YXL = total; break;
        }
        Forget();
    }
}
