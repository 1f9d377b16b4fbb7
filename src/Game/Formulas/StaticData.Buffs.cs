namespace Shanmen.Game;

/// <summary>
/// Bonuses that are added up from the record once and kept. After a change of what they come from they have to be added up again.
/// </summary>
public sealed partial class StaticData
{
    sealed record KeptBuffs(PlayerInfo Player)
    {
        public SESkillAllBuffData? Gear;
        public SDInpowerBuffData? InnerPower, DungeonInnerPower;
        public HeroPuGongAndBeiDongBuffAll? Heroes;
    }

    KeptBuffs? kept;

    /// <summary>They belong to one record; another one begins with its own.</summary>
    static KeptBuffs Kept
    {
        get
        {
            var self = Instance;
            var player = GameData.PlayerInfo;
            if (self.kept?.Player != player) self.kept = new(player);
            return self.kept;
        }
    }

    /// <summary>What the skills of soldier gear give; <see cref="SESkillBuffRefresh"/> renews it.</summary>
    public static SESkillAllBuffData sESkillAllBuffData
    {
        get
        {
            if (Kept.Gear == null) SESkillBuffRefresh();
            return Kept.Gear!;
        }
    }

    /// <summary>What the soldiers' inner power gives; <see cref="InitSDInpowerBuff"/> renews it.</summary>
    public static SDInpowerBuffData sdInpowerBuffData
    {
        get
        {
            if (Kept.InnerPower == null) InitSDInpowerBuff();
            return Kept.InnerPower!;
        }
    }

    /// <summary>The same in the dungeons.</summary>
    public static SDInpowerBuffData DungeonInnerPower => Kept.DungeonInnerPower ??= AddUpInnerPower(Army.OfDungeons);

    /// <summary>What the heroes' passive skills and normal attacks give; <see cref="RefreshHeroPuGongAndBeiDongBuff"/> renews it.</summary>
    public static HeroPuGongAndBeiDongBuffAll heroPuGongAndBeiDongBuff
    {
        get
        {
            if (Kept.Heroes == null) RefreshHeroPuGongAndBeiDongBuff();
            return Kept.Heroes!;
        }
    }
}
