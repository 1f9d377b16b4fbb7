using Shanmen.Game.Battle;

namespace Shanmen.Game.Balance;

/// <summary>
/// The soldiers on the field and the workshops that send them, a tenth of a second at a time. Luck is taken at its average.
/// </summary>
sealed class Battlefield(Func<int, SoldierGradeInfo> valuesOf, Func<bool> isHurried)
{
    public const double Tick = 0.1;

    /// <summary>From where soldiers enter to the enemy, in world units.</summary>
    const double Way = 622 / 133.4;
    const int CyclesOnTheWay = 3;
    /// <summary>How long a tossed soldier is out of action, and how far a pushed one has to come back.</summary>
    const double Tossed = 0.5, PushedBack = 0.5;

    readonly List<Soldier> soldiers = [];
    readonly List<Workshop> workshops = [];

    sealed class Workshop(OccupationInfo kind)
    {
        public readonly OccupationInfo Kind = kind;
        public readonly double Speed = (kind.MoveSpeed_min + kind.MoveSpeed_max) / 2;
        public readonly double Reach = (kind.AttackRange_min + kind.AttackRange_max) / 2;
        public double UntilNext;
    }

    /// <summary>One soldier, or the share of him that has stood up again after his death.</summary>
    sealed class Soldier
    {
        public double Share = 1, Blow, Interval, FullLife, Life, Hunger, Felt, Speed;
        /// <summary>Blows that his shield still keeps off.</summary>
        public double Shield;
        /// <summary>The chance that he stands up again when he falls, and how much harder he strikes a second from then on.</summary>
        public double Revival, RevivedHarm;
        /// <summary>Seconds before his next attack: the way to the enemy, or what is left of the last one.</summary>
        public double Wait;
        /// <summary>Seconds from the beginning of an attack to its blow, and those that are left; 0 when none is on its way.</summary>
        public double Backswing, UntilBlow;
    }

    /// <summary>A factor on the blows of all soldiers.</summary>
    public double Stronger { get; init; } = 1;

    public double Soldiers => soldiers.Sum(soldier => soldier.Share);

    /// <summary>Hit points of an unhurt soldier, in the middle.</summary>
    public double AverageLife => soldiers.Count == 0 ? 0 : Math.Exp(soldiers.Average(soldier => Math.Log(soldier.FullLife)));

    public void Open(int kind)
    {
        workshops.Add(new(StaticData.GetInfo<OccupationInfo>(kind)!));
        workshops[^1].UntilNext = CyclesOnTheWay * CycleOf(valuesOf(kind));
    }

    /// <summary>Sends everybody home; the workshops begin anew.</summary>
    public void Clear()
    {
        soldiers.Clear();
        foreach (var workshop in workshops) workshop.UntilNext = CyclesOnTheWay * CycleOf(valuesOf(workshop.Kind.SoldierID));
    }

    double CycleOf(SoldierGradeInfo values) => values.productionTime * (isHurried() ? 1 - values.productionTime_Turbo : 1);

    /// <summary>One tick; the foe loses what the soldiers do, and strikes back.</summary>
    public void Step(Foe? foe)
    {
        foreach (var workshop in workshops)
            if ((workshop.UntilNext -= Tick) <= 0) Send(workshop);

        if (foe != null && soldiers.Count > 0 && (foe.UntilBlow -= Tick) <= 0) Strike(foe);

        for (var i = soldiers.Count - 1; i >= 0; i--)
        {
            var soldier = soldiers[i];
            if ((soldier.Life -= soldier.Hunger * Tick) <= 0 && !StandsUp(soldier))
            {
                soldiers.RemoveAt(i);
                continue;
            }
            if (soldier.Wait > 0) soldier.Wait -= Tick;
            if (foe == null) continue;
            if (soldier.UntilBlow > 0 && (soldier.UntilBlow -= Tick) <= 0) foe.Left -= soldier.Blow * soldier.Share;
            if (soldier.Wait > 0) continue;
            soldier.UntilBlow = soldier.Backswing;
            soldier.Wait += soldier.Interval;
        }
    }

    static bool StandsUp(Soldier fallen)
    {
        fallen.Share *= fallen.Revival;
        fallen.Revival = 0;
        fallen.Life = fallen.FullLife;
        fallen.Blow *= fallen.RevivedHarm;
        return fallen.Share > 0;
    }

    void Send(Workshop workshop)
    {
        var values = valuesOf(workshop.Kind.SoldierID);
        workshop.UntilNext += CycleOf(values);
        // Some flee and never strike, some are brave and strike twice as hard; courage shifts one to the other.
        var brave = Math.Min(values.courage, 100) / 500;
        var courage = 1 - (0.2 - brave) + brave;
        var speed = GameData.PlayerInfo.TrainBuff.buff_XRSD;
        var life = (double)values.hp * 100;
        var (revival, revivedHarm) = RevivalOf(values);
        soldiers.Add(new()
        {
            Blow = (double)values.attack * courage * (1 + values.critical * (values.damage - 1)) * Skilled(values) * Stronger,
            Interval = values.attackSpeed / (1 + Tools.ToFloat(speed) / 100),
            FullLife = life,
            Life = life,
            Hunger = life / workshop.Kind.Hunger,
            Felt = Math.Max(0, (100 - values.defense / 10) * (100 - (int)values.downHurt) / 10000.0),
            Speed = workshop.Speed,
            Shield = ShieldOf(values),
            // Nobody stands up who flees.
            Revival = revival * (1 - (0.2 - brave)),
            RevivedHarm = revivedHarm,
            Wait = (Way - workshop.Reach) / workshop.Speed,
            Backswing = FightingStyle.Of(workshop.Kind.PrefabName).HarmTime / 3,
        });
    }

    /// <summary>What the combos and furious blows of his gear make of a blow.</summary>
    static double Skilled(SoldierGradeInfo values) => 1 + values.EqskillData.Sum(skill => (SoldierSkillType)skill.id switch
    {
        SoldierSkillType.ContinuousAttack => Share(skill.parameter1) * (Tools.ToInt(skill.parameter2) * Share(skill.parameter3) - 1),
        SoldierSkillType.ViolentAttack => Share(skill.parameter1) * (Share(skill.parameter2) - 1),
        _ => 0,
    });

    /// <summary>How many blows his shields keep off. Each is drawn by itself, and the last one drawn counts.</summary>
    static double ShieldOf(SoldierGradeInfo values)
    {
        var blows = 0.0;
        foreach (var skill in values.EqskillData)
            if (skill.id == (int)SoldierSkillType.Shield)
                blows += (Tools.ToInt(skill.parameter2) - blows) * Share(skill.parameter1);
        return blows;
    }

    static (double Chance, double Harm) RevivalOf(SoldierGradeInfo values)
    {
        var (never, harm) = (1.0, 1.0);
        foreach (var skill in values.EqskillData)
        {
            if ((SoldierSkillType)skill.id is not (SoldierSkillType.HalfResurgence or SoldierSkillType.Resurgence)) continue;
            never *= 1 - Share(skill.parameter1);
            // Stronger blows times faster ones.
            harm = skill.id == (int)SoldierSkillType.Resurgence ? 2 * 1.5 : 1.5 * 1.25;
        }
        return (1 - never, harm);
    }

    static double Share(string percent) => Tools.ToFloat(percent) / 100;

    void Strike(Foe foe)
    {
        foe.UntilBlow = foe.Row.AttackSpeed;
        var effect = (EnemyHitType)foe.Row.AttackEffectType;
        foreach (var soldier in soldiers)
        {
            var keptOff = Math.Min(1, soldier.Shield);
            soldier.Shield -= keptOff;
            soldier.Life -= foe.Blow * soldier.Felt * (1 - keptOff);
            if (effect == EnemyHitType.Normal) continue;
            soldier.UntilBlow = 0;
            var back = effect == EnemyHitType.Diaup ? 0 : PushedBack / soldier.Speed;
            soldier.Wait = Math.Max(soldier.Wait, Tossed + back);
        }
    }
}
