namespace Shanmen.Game.Tests;

/// <summary>The eight kinds of soldier bear the names by which tasks ask for them.</summary>
sealed class SoldiersKeepTheirNames : SheetRule<OccupationInfo>
{
    static readonly string[] names = ["首座弟子", "三袋弟子", "苗疆蛊女", "护法罗汉", "华山剑客", "峨眉修士", "唐门门徒", "逍遥墨客"];

    protected override IEnumerable<Finding> Check(IReadOnlyList<OccupationInfo> kinds, Tables tables)
    {
        for (var i = 0; i < names.Length; i++)
            if (i >= kinds.Count || kinds[i].SoldierID != i + 1 || kinds[i].SoldierName != names[i])
                yield return Wrong(kinds[Math.Min(i, kinds.Count - 1)], $"Kind {i + 1} must be {names[i]}.");
    }
}

/// <summary>
/// Soldiers reach the enemy before hunger takes them.
/// Close fighters stand at 0.8 to 1.5 units, each ranged kind in a band of its own up to 2.8.
/// </summary>
sealed class SoldiersFillTheField : SheetRule<OccupationInfo>
{
    const float Way = 5, Nearest = 0.8f, CloseEnd = 1.5f, Farthest = 2.8f;

    protected override IEnumerable<Finding> Check(IReadOnlyList<OccupationInfo> kinds, Tables tables)
    {
        foreach (var kind in kinds)
        {
            if (kind.AttackType is not (0 or 1)) yield return Wrong(kind, "AttackType must be 0 or 1.");
            if (kind.Position.IsEmpty || kind.Position.Any(row => row is < 1 or > 3))
                yield return Wrong(kind, "Position names rows from 1 to 3.");
            if (kind.MoveSpeed_min <= 0 || kind.Hunger < 2 * Way / kind.MoveSpeed_min) yield return Wrong(kind, "He starves on the way.");
            var (near, far) = kind.AttackType == 0 ? (Nearest, CloseEnd) : (CloseEnd, Farthest);
            if (kind.AttackRange_min < near || kind.AttackRange_max > far || kind.AttackRange_min > kind.AttackRange_max)
                yield return Wrong(kind, $"His reach must lie between {near} and {far}.");
        }
        var ranged = kinds.Where(kind => kind.AttackType == 1).OrderBy(kind => kind.AttackRange_min).ToList();
        foreach (var (before, kind) in ranged.Zip(ranged.Skip(1)))
            if (kind.AttackRange_min < before.AttackRange_max) yield return Wrong(kind, $"He stands where {before.SoldierName} stands.");
    }
}

/// <summary>The first tutorial waits for the first soldier, and eight workshops must not make a heap.</summary>
sealed class WorkshopsKeepTheirPace : SheetRule<SoldierGradeInfoAll>
{
    const float LongestFirstCycle = 2.8f, LargestCrowd = 36;

    protected override IEnumerable<Finding> Check(IReadOnlyList<SoldierGradeInfoAll> rows, Tables tables)
    {
        if (tables.Find<SoldierGradeInfoAll>(1) is { ProductionTime: > LongestFirstCycle } first)
            yield return Wrong(first, $"A soldier takes three cycles; above {LongestFirstCycle} s the first tutorial goes on without him.");
        var crowd = rows.Sum(row => (tables.Find<OccupationInfo>(row.SoldierID)?.Hunger ?? 0) / row.ProductionTime_min);
        if (crowd > LargestCrowd) yield return Wrong(rows, $"More than {LargestCrowd} soldiers would stand on the field.");
    }
}

/// <summary>Nothing by which a soldier's values are divided is 0, and a new player can pay for the first two workshops.</summary>
sealed class SoldiersCanBeMade : RowRule<SoldierGradeInfoAll>
{
    // The first price is nine times the factor. A new player has the one purse, the lesson about the second kind brings the other.
    const int FirstPrice = 9, FirstPurse = 1000, SecondPurse = 900;

    protected override IEnumerable<string> Faults(SoldierGradeInfoAll row, Tables tables)
    {
        if (row is not { ProductionTime_min: > 0, AttackSpeed: > 0, Critical: > 0, ProductionTime_Turbo: < 1 })
            yield return "ProductionTime_min, AttackSpeed and Critical must be above 0, ProductionTime_Turbo below 1.";
        if (row is not { Attack: >= 1, Hp: >= 1, Price_n: > 0, Price_n2: > 0 }) yield return "Attack, Hp and prices must be there.";
        if (row.SoldierID is 1 or 2 && FirstPrice * row.Price_n > (row.SoldierID == 1 ? FirstPurse : SecondPurse))
            yield return "A new player can't pay for this workshop.";
    }
}

/// <summary>Every kind has five inner-power skills, and each does something that the battle knows.</summary>
sealed class SoldierSkillsWork : SheetRule<SoldierSkillInfo>
{
    const int PerKind = 5;

    protected override IEnumerable<Finding> Check(IReadOnlyList<SoldierSkillInfo> skills, Tables tables)
    {
        foreach (var kind in tables.Rows<OccupationInfo>())
        {
            var count = skills.Count(skill => skill.SoldierID == kind.SoldierID);
            if (count != PerKind) yield return Wrong(skills, $"{kind.SoldierName} has {count} skills instead of {PerKind}.");
        }
        foreach (var skill in skills)
            if (skill.EffectTarget.Length != 3 || skill.Intensify.Length != 3)
                yield return Wrong(skill, "EffectTarget and Intensify need an entry for each of the three parameters.");
            else if (!skill.EffectTarget.Zip(skill.Intensify).All(Works))
                yield return Wrong(skill, "Only attack, hit points, defence and critical hits of oneself or all are felt.");
    }

    static bool Works((int Target, int Attribute) effect) => (SDInpowerAddTarget)effect.Target switch
    {
        SDInpowerAddTarget.NoEffect => true,
        SDInpowerAddTarget.Soldier_Self or SDInpowerAddTarget.Soldier_All =>
            (SDInpowerAddAttribute)effect.Attribute is >= SDInpowerAddAttribute.Attack and <= SDInpowerAddAttribute.Damage,
        _ => false,
    };
}

/// <summary>The stages of inner power open one after another from grade 50, and each raises the next of the five skills.</summary>
sealed class InnerPowerRisesInStages : SheetRule<SkillBaseInfo>
{
    const int Skills = 5, First = 50;

    protected override IEnumerable<Finding> Check(IReadOnlyList<SkillBaseInfo> stages, Tables tables)
    {
        if (stages[0].UnLockLevel > First) yield return Wrong(stages[0], $"The first stage must open by grade {First}.");
        for (var i = 0; i < stages.Count; i++)
        {
            if (i > 0 && stages[i].UnLockLevel <= stages[i - 1].UnLockLevel)
                yield return Wrong(stages[i], "It opens no later than the one before.");
            if (stages[i].skillID != i % Skills + 1 || stages[i].InPower != i / Skills + 1)
                yield return Wrong(stages[i], $"Stage {i + 1} raises skill {i % Skills + 1} to level {i / Skills + 1}.");
        }
    }
}
