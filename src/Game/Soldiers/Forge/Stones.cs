namespace Shanmen.Game.Soldiers;

/// <summary>The rules by which stones are made and merged, by hand and by machine. Only the record changes here, no picture.</summary>
public static class Stones
{
    /// <summary>The level of a stand without a stone.</summary>
    public const int None = 0;

    /// <summary>So much luck makes every stone one level better.</summary>
    const int LuckPerLevel = 100;

    static PlayerInfo Player => GameData.PlayerInfo;

    public static int HighestLevel => StaticData.Rows<Mineral>().Length;

    public static IEnumerable<int> Slots => Enumerable.Range(0, Player.ForgePlantCount);

    /// <summary>While a bought batch lasts, its stones are made and the ore is left alone.</summary>
    public static bool HasBatch => Player.NowCanCreateStoneCount > 0;

    public static string Sprite(int level) => "StonePanel/ui_S" + level;

    public static Mineral Row(int level) => StaticData.GetInfo<Mineral>(level)!;

    public static int On(int slot) => GameData.GetStoneByPlant(slot);

    public static int? FirstEmpty(IEnumerable<int> slots) => slots.Where(static slot => On(slot) == None).Cast<int?>().FirstOrDefault();

    /// <summary>The first two stones of the lowest level that can be merged.</summary>
    public static (int From, int To)? LowestPair(IEnumerable<int> slots)
    {
        var alike = slots.GroupBy(On).Where(static same => same.Key != None && same.Key < HighestLevel && same.Count() > 1);
        return alike.MinBy(static same => same.Key) is { } lowest ? (lowest.First(), lowest.ElementAt(1)) : null;
    }

    /// <summary>Puts a stone of the batch on an empty stand, or else one made of ore.</summary>
    public static void Make(int slot) => GameData.ChangePlantStone(slot, Math.Min(HasBatch ? TakeFromBatch() : SmeltOre(), HighestLevel));

    public static void Merge(int from, int to)
    {
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_ComStone));
        GameData.NowMissionCountAdd(NowMissionType.ComStone);
        GameData.ChangePlantStone(to, On(from) + 1);
        GameData.ChangePlantStone(from, None);
    }

    /// <summary>The levels that luck adds to a stone: one for each full hundred, and the rest is the chance of one more.</summary>
    /// <param name="roll">From 0 to 100, both included.</param>
    internal static int LuckBonus(int luck, int roll)
    {
        var certain = Math.Max(0, luck - 1) / LuckPerLevel;
        return certain + (roll < luck - certain * LuckPerLevel ? 1 : 0);
    }

    static int TakeFromBatch()
    {
        GameData.UseNowCanCreateStone();
        return Player.NowCanCreateStoneID;
    }

    static int SmeltOre()
    {
        GameData.ChangeCanCreateStoneID(1, 0);
        GameData.UseForgeStone(1);
        // The tutorial needs two stones that are alike.
        if (Guides.Runs(GuideType.UnlockForgeGuide)) return 1;
        var bonus = LuckBonus(Tools.ToInt(Player.TrainBuff.buff_HYJJ), App.Current.Random.Next(LuckPerLevel + 1));
        if (bonus > 0) App.Current.Log.Info("bingo:" + bonus);
        return 1 + bonus;
    }
}
