using System.Globalization;
using System.Text.RegularExpressions;

namespace Shanmen.Game.Tests;

/// <summary>A number that the game works with: of a kind of soldier, in the levels or in the arena, or of the whole school.</summary>
readonly record struct Value(string Name, int Kind = 0, bool InArena = false)
{
    public override string ToString() => Kind == 0 ? Name : $"{Name} of kind {Kind}{(InArena ? " in the arena" : "")}";
}

/// <summary>What a number in a text does to a value: raises it by so many percent, multiplies it, adds to it, or is it.</summary>
enum Change { Raise, Multiply, Add, Set }

/// <summary>What a text of the game says will become of a value.</summary>
/// <param name="Source">What comes from one source adds up; several sources multiply.</param>
sealed partial record Promise(Value Of, string Source, Change How, double Number)
{
    /// <summary>The game's words for what the whole school gains; for some, a unit of the number counts otherwise.</summary>
    static readonly (string Words, string Value, Change How, double PerUnit)[] ofTheSchool =
    [
        ("^铜钱收益N%", "铜钱", Change.Raise, 1),
        ("在线时，击败敌人的铜钱增加N%", "铜钱", Change.Raise, 1),
        ("在线时，击败敌人的铜钱变为N倍", "铜钱", Change.Multiply, 1),
        ("^修炼元气N%", "元气", Change.Raise, 1),
        ("修炼获得的元气增加N%", "元气", Change.Raise, 1),
        ("高阶修炼多得的元气：N%", "高阶元气", Change.Raise, 1),
        ("修炼多得的铜钱：N%", "修炼铜钱", Change.Raise, 1),
        ("重新出发的关卡：N", "重新出发", Change.Set, 1),
        ("弟子保留的等级：N", "保留等级", Change.Set, 1),
        ("潜心修炼多得的次数：N次", "潜心修炼", Change.Add, 1),
        ("每点内力少等N秒", "内力等待", Change.Add, -1),
        ("内力恢复加快N%，每加快15%，一点内力约少等1秒", "内力等待", Change.Add, -1 / 15.0),
        ("绝技消耗的内力减少N%", "绝技内力", Change.Raise, -1),
        ("^侠客蓄力N%", "蓄力速度", Change.Add, 1),
    ];

    /// <summary>What soldiers gain: who they are, then one value after the other.</summary>
    [GeneratedRegex("(?<arena>竞技场中)?(?<who>自身|(?:全体|所有|近战|远程|所有近战|所有远程)?弟子)?(?<what>攻击力|攻击|体力|致命一击|致命伤害|防御力|受到的伤害)"
        + @"(?:提升|减少|\+)?(?<number>\d+)%")]
    private static partial Regex OfSoldiers { get; }

    /// <param name="text">As the player reads it.</param>
    /// <param name="own">The kind of soldier that it speaks of as 自身.</param>
    public static IEnumerable<Promise> In(string text, int own = 0)
    {
        foreach (var (words, value, how, perUnit) in ofTheSchool)
            if (Regex.Match(text, words.Replace("N", @"(\d+)")) is { Success: true } said)
                yield return new(new(value), value, how, Math.Round(Read(said.Groups[1]) * perUnit));
        if (Regex.Match(text, @"^训练省时([\d.]+)s") is { Success: true } cycle)
            foreach (var kind in StaticData.Rows<OccupationInfo>())
                yield return new(new("训练时间", kind.SoldierID), "", Change.Add, -Read(cycle.Groups[1]));

        var who = "";
        foreach (Match said in OfSoldiers.Matches(text))
        {
            if (said.Groups["who"].Success) who = said.Groups["who"].Value;
            var value = said.Groups["what"].Value.Replace("攻击力", "攻击");
            var how = value == "受到的伤害" ? Change.Add : Change.Raise;
            foreach (var kind in StaticData.Rows<OccupationInfo>().Where(kind => Serves(who, kind, own)))
                foreach (var inArena in (bool[])[false, true])
                    if (inArena || !said.Groups["arena"].Success)
                        yield return new(new(value, kind.SoldierID, inArena), who, how, Read(said.Groups["number"]));
        }
    }

    static bool Serves(string who, OccupationInfo kind, int own) =>
        who == "自身" ? kind.SoldierID == own
        : who.Contains("近战") ? kind.AttackType == (int)SoldierAttackType.Melee
        : !who.Contains("远程") || kind.AttackType == (int)SoldierAttackType.Remote;

    static double Read(Group said) => double.Parse(said.Value, CultureInfo.InvariantCulture);

    /// <summary>What becomes of a value of which all this was promised.</summary>
    public static double Due(double value, IEnumerable<Promise> promises)
    {
        foreach (var source in promises.GroupBy(promise => (promise.Source, promise.How)))
        {
            var sum = source.Sum(promise => promise.Number);
            value = source.Key.How switch
            {
                Change.Raise => value * (100 + sum) / 100,
                Change.Multiply => value * sum,
                Change.Add => value + sum,
                _ => sum,
            };
        }
        return value;
    }
}
