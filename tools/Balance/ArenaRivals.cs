using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Shanmen.Game.Balance;

/// <summary>
/// The computer's players in the arena, for the server's file. Each is the simulated player as he passed some level, with a name,
/// heroes and skins of his own.
/// </summary>
static class ArenaRivals
{
    const int Seats = 100;

    /// <summary>A longer name is cut off on a card.</summary>
    const int LongestName = 6;

    /// <summary>With one of these before it, a rival's name is none that the dice of the name pop-up can give a player.</summary>
    static readonly string[] epithets =
    [
        "铁掌", "快刀", "醉拳", "神行", "飞燕", "白衣", "青衫", "独臂", "笑面", "追风", "断水", "摘星", "踏雪", "听雨", "伏虎",
        "穿云", "铜锤", "银枪", "玉笛", "竹杖", "赤脚", "长须", "妙手", "卷帘", "开山", "过江", "守夜", "卖酒", "砍柴", "摆渡",
    ];

    /// <summary>False when the file held just this.</summary>
    /// <param name="passed">A game as it is played: each level at the moment when the running record has first passed it.</param>
    public static bool Write(IEnumerable<int> passed)
    {
        var seats = (from stage in Enumerable.Range(1, ArenaLadder.Stages.Length)
                     from rank in Enumerable.Range(1, Seats)
                     select (Stage: stage, Rank: rank, Level: LevelOf(stage, rank))).ToList();
        // Names and looks stay the same when the balance changes.
        var names = Names(new Random(1)).Distinct().Take(seats.Count).ToList();
        var lines = new string?[seats.Count];
        foreach (var level in passed)
        {
            for (var i = 0; i < seats.Count; i++)
                if (seats[i].Level <= level)
                    lines[i] ??= string.Join('\t', seats[i].Stage, seats[i].Rank, level, names[i], Strength(new Random(i)));
            if (!lines.Contains(null)) break;
        }
        if (lines.Contains(null)) throw new InvalidOperationException("The game ended before the strongest rival's level.");

        var text = new StringBuilder("Stage\tRank\tLevel\tName\tFighting\tBattleData\n").AppendJoin('\n', lines).Append('\n').ToString();
        var file = Path.Combine(Content.FindFolder(), "..", "src", "Server", "Arena", "Rivals.tsv");
        if (File.ReadAllText(file) == text) return false;
        File.WriteAllText(file, text);
        return true;
    }

    static int LevelOf(int stage, int rank)
    {
        var (_, last, first) = ArenaLadder.Stages[stage - 1];
        return (int)Math.Round(last + (first - last) * (Seats - rank) / (Seats - 1.0));
    }

    static IEnumerable<string> Names(Random random)
    {
        var rows = StaticData.Rows<CombineNameInfo>().ToArray();
        while (true)
        {
            var name = Any(epithets, random) + Any(rows, random).Surname + Any(rows, random).Name;
            if (name.Length <= LongestName && !StaticData.Rows<SensitiveWord>().Any(banned => name.Contains(banned.Word)))
                yield return name;
        }
    }

    /// <summary>The columns of battle power and line-up, from the running record.</summary>
    static string Strength(Random random)
    {
        var record = GameData.PlayerInfo;
        var lineUp = new ArenaBattleData { soldierInfo = [.. record.SoldierList.Values] };
        var heroes = StaticData.Rows<HeroInfo>().ToArray();
        random.Shuffle(heroes);
        var fighters = record.nowHeroID.Where(record.HeroListInfo.ContainsKey).Select(id => record.HeroListInfo[id]);
        foreach (var (own, hero) in fighters.Zip(heroes))
        {
            var most = StaticData.Rows<HeroMaxLevel>().First(row => row.Rarity == hero.Rarity && row.StarLevel == own.starLevel).MaxLevel;
            lineUp.heroInfoItems.Add(new() { heroID = hero.ID, Grade = Math.Min(own.Grade, most), starLevel = own.starLevel });
        }
        foreach (var soldier in lineUp.soldierInfo)
        {
            var power = StaticData.GetSoldierGradeInfoInRank(soldier.ID, soldier.Grade).battle;
            lineUp.soldierBattle.Add(power.ToString(CultureInfo.InvariantCulture));
            var skins = StaticData.Rows<SoldierSkin>().Where(skin => skin.SoldierID == soldier.ID && skin.Quality == 1).ToArray();
            lineUp.soldierSkinInfo.Add(Any(skins, random).ID);
        }
        var fighting = Tools.ToFormat(StaticData.GetAllBattle(lineUp.soldierInfo, lineUp.heroInfoItems));
        return $"{fighting}\t{JsonSerializer.Serialize(lineUp, RecordJson.Options)}";
    }

    static T Any<T>(T[] choices, Random random) => choices[random.Next(choices.Length)];
}
