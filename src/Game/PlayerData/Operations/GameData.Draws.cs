namespace Shanmen.Game;

/// <summary>
/// Draws of heroes and gear: what is still missing to a sure success, and the results of ten draws at once, which are kept
/// before they are revealed so that a restart loses none.
/// </summary>
public sealed partial class GameData
{
    /// <summary>Counts a hero draw; <paramref name="bingo"/> starts over after a hero of the highest rarity.</summary>
    public static void RecordGetHeroCount(GetHeroType type, bool bingo = false) => Change(player =>
    {
        if (type == GetHeroType.haojie) player.GetHeroHaoJieCount = bingo ? 0 : player.GetHeroHaoJieCount + 1;
        if (type == GetHeroType.yingxiong) player.GetHeroYingXiongCount = bingo ? 0 : player.GetHeroYingXiongCount + 1;
        player.GetHeroCount = bingo ? 0 : player.GetHeroCount + 1;
    });

    public static void RecordFreeGetHeroHaoJie() => Change(player => player.GetFreeHaoJie = Now);

    public static void RecordFreeGetHeroYingXiong() => Change(player => player.GetFreeYingXiong = Now);

    /// <summary>Counts a hero draw in the pavilion, from the normal or the limited pool.</summary>
    public static void AddGetHeroTenCount(bool isNormal, bool isReset) => Change(player =>
    {
        ref var count = ref isNormal ? ref player.NormalGetHeroTenCount : ref player.LimitGetHeroTenCount;
        count = isReset ? 0 : count + 1;
    });

    /// <summary>The same for gear.</summary>
    public static void AddGetEquipTenCount(bool isNormal, bool isReset) => Change(player =>
    {
        ref var count = ref isNormal ? ref player.NormalGetEquipTenCount : ref player.LimitGetEquipTenCount;
        count = isReset ? 0 : count + 1;
    });

    /// <summary>Keeps the heroes of ten draws; an empty list when all were revealed.</summary>
    public static void RecordHeroTenList(List<int> list) => Change(player => player.NormalGetHeroTenList = list);

    /// <summary>Which of them the player didn't own before.</summary>
    public static void TenHeroIsNewHero(List<bool> list) => Change(player => player.NormalGetHeroTenListNewHero = list);

    /// <summary>Goes on to the next of them, or back to the first.</summary>
    public static void RecordHeroTenListIndex(bool isReset) =>
        Change(player => player.NormalGetHeroTenListIndex = isReset ? 0 : player.NormalGetHeroTenListIndex + 1);

    /// <summary>Keeps the gear of ten draws from the normal pool: rows, 1 for head gear or 0 for a weapon, qualities.</summary>
    public static void RecordEquipTenList(List<int> listID, List<int> listAOH, List<int> listQuality) => Change(player =>
    {
        player.NormalGetEquipTenList = listID;
        player.NormalGetEquipTenListAOH = listAOH;
        player.NormalGetEquipTenListQuality = listQuality;
    });

    /// <summary>The same for the limited pool.</summary>
    public static void RecordlimitEquipTenList(List<int> listID, List<int> listAOH, List<int> listQuality) => Change(player =>
    {
        player.LimitGetEquipTenList = listID;
        player.LimitGetEquipTenListAOH = listAOH;
        player.LimitGetEquipTenListQuality = listQuality;
    });

    public static void RecordEquipTenListIndex(bool isReset, bool isLimit) => Change(player =>
    {
        ref var index = ref isLimit ? ref player.LimitGetEquipTenListIndex : ref player.NormalGetEquipTenListIndex;
        index = isReset ? 0 : index + 1;
    });

    public static void AddWaitingDraw(WaitingDraw draw)
    {
        if (draw.Count > 0) Change(player => player.WaitingDraws.Add(draw));
    }

    /// <summary>Takes one box or lot out of the queue. Whoever takes it gives what it holds in the same step.</summary>
    public static WaitingDraw? TakeWaitingDraw()
    {
        if (PlayerInfo.WaitingDraws is not [var first, ..]) return null;
        Change(player =>
        {
            // Only the first of several boxes is marked by where they came from.
            if (first.Count > 1) player.WaitingDraws[0] = first with { Count = first.Count - 1, Source = BoxSourceType.Shop };
            else player.WaitingDraws.RemoveAt(0);
        });
        return first with { Count = 1 };
    }

    /// <summary>Draws whom the limited pool features: a hero, and two kinds of soldiers of which the player owns weapons.</summary>
    public static void RefreshLimit()
    {
        App.Current.Log.Info("奖池更新");
        var random = App.Current.Random;
        var heroes = StaticData.Rows<HeroInfo>().Where(row => row.Rarity >= Rarities.SSR).ToArray();
        // A kind is as likely as it has weapons, but comes twice only when no other has any.
        var weapons = PlayerInfo.soldierWeaponList.Values.Select(weapon => weapon.soldierID).ToList();
        Change(player =>
        {
            if (heroes.Length > 0) player.LimitHero = heroes[random.Next(heroes.Length)].ID;
            if (weapons.Count > 0) player.LimitSoldier1 = weapons[random.Next(weapons.Count)];
            if (weapons.Any(kind => kind != player.LimitSoldier1)) weapons.RemoveAll(kind => kind == player.LimitSoldier1);
            if (weapons.Count > 0) player.LimitSoldier2 = weapons[random.Next(weapons.Count)];
            player.LastLimitTime = Now;
            if (weapons.Count > 0 && player.LimitSoldier1 == player.LimitSoldier2) App.Current.Log.Info("随机出了一样的弟子！");
        });
    }

    /// <summary>A free hero was drawn in the pavilion.</summary>
    public static void RefreshGetOneHeroTime() => Change(player => player.LastNormalHeroTime = Now);

    /// <summary>A free piece of gear was drawn in the pavilion.</summary>
    public static void RefreshGetOneEquipTime() => Change(player => player.LastNormalEquipTime = Now);

    public static void ThisLimitGetSSRCountAdd() => Change(player => player.ThisLimitGetSSRCount++);

    public static void ThisLimitGet4QCountAdd() => Change(player => player.ThisLimitGet4QCount++);

    // ---- The pack of five heroes

    /// <summary>The pack was bought for premium currency.</summary>
    public static void AddXiaKeIngotTakeCount() => Change(player => player.XiaKeIngotTakeCount++);

    /// <summary>Counts heroes drawn through the pack.</summary>
    public static void AddXiaKeTaskCount(int num) => Change(player => player.XiaKeTaskCount += num);

    /// <summary>Begins a new period of the pack, with another featured hero.</summary>
    public static void RefreshXiaKeID(int id) => Change(player =>
    {
        player.XiaKeLimitHeroID = id;
        player.XiaKeLimitTime = Now;
        player.XiaKeTaskCount = 0;
    });
}
