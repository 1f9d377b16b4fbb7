using System.Collections.Immutable;

namespace Shanmen.Game;

/// <summary>What unlocked bonds between heroes give.</summary>
public sealed partial class StaticData
{
    static readonly ImmutableArray<int> noBond = [0, 0, 0];

    /// <summary>What the bonds make of soldiers' attack and hit points.</summary>
    public static JibanBuffData JibanBuffAdd(JibanAddTarget target) => SumBonds(target, JibanBuffType.QTgongji, JibanBuffType.QTHP);

    /// <summary>The same for what they add in the arena.</summary>
    public static JibanBuffData RankJibanBuffAdd(JibanAddTarget target) =>
        SumBonds(target, JibanBuffType.JJC_QTGongji, JibanBuffType.JJC_QTHP);

    /// <summary>
    /// Adds up two families of kinds. Each begins with the kind for all soldiers; the ones for ranged and for close fighters follow.
    /// </summary>
    static JibanBuffData SumBonds(JibanAddTarget target, JibanBuffType attackOfAll, JibanBuffType hpOfAll)
    {
        var own = target switch { JibanAddTarget.Soldier_Remote => 1, JibanAddTarget.Soldier_Melee => 2, _ => 0 };
        var (attack, hp) = (100, 100);
        var bonds = Instance.Numbers.Bonds;
        foreach (var id in GameData.PlayerInfo.UnLockJibanList)
        {
            if (!bonds.TryGetValue(id, out var bond) || !bond.ForSoldiers) continue;
            if (Serves(bond.Kind - attackOfAll)) attack += bond.Values[0];
            if (Serves(bond.Kind - hpOfAll)) hp += bond.Values[0];
        }
        return new() { attack = attack, hp = hp };

        bool Serves(int step) => step == 0 || step == own;
    }

    /// <summary>True when the bond of this kind is unlocked; then its three values, else zeros.</summary>
    public static bool JibanBuffAdd(JibanBuffType kind, out ImmutableArray<int> values)
    {
        var unlocked = Instance.Numbers.FirstBonds.TryGetValue(kind, out var bond) && GameData.PlayerInfo.UnLockJibanList.Contains(bond.ID);
        values = unlocked ? bond!.Values : noBond;
        return unlocked;
    }

    /// <summary>Seconds for a point of inner power.</summary>
    public static int JibanNeiLiHuiFu()
    {
        float time = GetInfo<IncentreInfo>(1)?.Time ?? 0;
        if (JibanBuffAdd(JibanBuffType.neilihuifu, out var bond))
        {
            time = (100 - bond[0]) * time / 100;
            App.Current.Log.Info($"修炼已获得羁绊加成：{bond[0]}   享受效果后：{NumberText(time)}");
        }
        return (int)(time - MathF.Truncate(time * heroPuGongAndBeiDongBuff.NeiLiHuiFu / 100));
    }

    // ---- Nothing in the game calls this.

    /// <inheritdoc cref="JibanBuffAdd(JibanBuffType, out ImmutableArray{int})"/>
    public static bool RankJibanBuffAdd(JibanBuffType kind, out ImmutableArray<int> values) => JibanBuffAdd(kind, out values);
}

/// <summary>What a bond gives. Names with "QT" mean all soldiers, "YC" ranged ones, "JZ" close fighters, "JJC" the arena.</summary>
public enum JibanBuffType
{
    QTgongji = 101,
    YCgongji,
    JZgongji,
    QTHP,
    YCHP,
    JZHP,
    /// <summary>Percent off the inner power that a stunt attack costs.</summary>
    neilixiaohao,
    /// <summary>Percent more energy speed.</summary>
    jinengxuneng,
    /// <summary>Percent off the time in which inner power comes back.</summary>
    neilihuifu,
    /// <summary>Percent more medals for a retreat.</summary>
    XiuLianYuanqi,
    /// <summary>Factor of the gold for a kill.</summary>
    jishashouxi,
    /// <summary>Gold and premium currency for a video.</summary>
    vedioGold,
    VedioDiamond,
    JJC_QTHP = 201,
    JJC_YCHP,
    JJC_JZHP,
    JJC_QTGongji,
    JJC_YCGongji,
    JJC_JZGongji,
    JJC_ShengwangAdd, // unused
    JJC_HeroAttack, // unused
}

/// <summary>Which soldiers a question about bonds is for.</summary>
public enum JibanAddTarget
{
    Soldier_All,
    Soldier_Melee,
    Soldier_Remote,
}
