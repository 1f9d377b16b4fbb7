namespace Shanmen.Game.Dungeons;

/// <summary>Draws the blessings on offer before a point: two ordinary ones, and a third that costs a video.</summary>
public static class BlessingOffers
{
    public const int Offers = 3, VideoOffer = 2;

    static OrderedDictionary<int, int> Taken => DungeonRun.Record.EctypeNowBlessList;

    /// <summary>Three different keys; fewer where the table has nothing more to offer.</summary>
    public static int[] Draw()
    {
        var offers = new List<int>();
        Add(row => HasRoom(row, TakenOfKind(row.Type[0])));
        Add(row => HasRoom(row, TakenOfKind(row.Type[0])));
        Add(row => row.VideoGetRandom != 0 && HasRoom(row, Taken.TryGet(row.ID)));
        if (offers.Count < Offers) App.Current.Log.Info("第三个随机数有问题");
        return [.. offers];

        void Add(Func<EctypeBuff, bool> fits)
        {
            var rows = StaticData.Rows<EctypeBuff>().Where(row => !offers.Contains(row.ID) && HasUse(row) && fits(row)).ToList();
            if (rows.Count == 0) return;
            // Both ends of the roll count, so the first row is a little likelier than its weight.
            var roll = App.Current.Random.Next(rows.Sum(static row => row.GetRandom) + 1);
            offers.Add(rows.First(row => (roll -= row.GetRandom) <= 0).ID);
        }
    }

    /// <summary>Nobody needs to be called back before a hero has fallen.</summary>
    static bool HasUse(EctypeBuff row) => row.ID != (int)EctypeSkillID.YingHunBuMie
        || (DungeonRun.PointsWon > 0 && GameData.PlayerInfo.ectypeBattleData.EctypeDieHerosBF.Count > 0);

    static int TakenOfKind(int kind) =>
        Taken.Where(taken => StaticData.GetInfo<EctypeBuff>(taken.Key)?.Type[0] == kind).Sum(static taken => taken.Value);

    /// <summary>A new blessing always fits; one that was taken only if it stacks and is still below its cap.</summary>
    static bool HasRoom(EctypeBuff row, int times) =>
        !Taken.ContainsKey(row.ID) || (row.CanAdd != 0 && row.AddMaxNum > Tools.ToInt(row.Parameter1) * times);
}
