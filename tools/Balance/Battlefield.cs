namespace Shanmen.Game.Balance;

/// <summary>The soldiers on the field and the workshops that send them, a tenth of a second at a time. Luck is taken at its average.</summary>
sealed class Battlefield(Func<int, SoldierGradeInfo> valuesOf)
{
    public const double Tick = 0.1;

    /// <summary>From where soldiers enter to the enemy, in world units.</summary>
    const double Way = 622 / 133.4;
    /// <summary>How long a tossed soldier is out of action, and how far a pushed one has to come back.</summary>
    const double Tossed = 0.5, PushedBack = 0.5;

    readonly List<Soldier> soldiers = [];
    readonly List<Workshop> workshops = [];
    double hurry;

    sealed class Workshop(OccupationInfo kind)
    {
        public readonly OccupationInfo Kind = kind;
        public readonly double Speed = (kind.MoveSpeed_min + kind.MoveSpeed_max) / 2, Reach = (kind.AttackRange_min + kind.AttackRange_max) / 2;
        public double UntilNext;
    }

    sealed class Soldier(int kind)
    {
        public readonly int Kind = kind;
        public double Blow, Interval, FullLife, Life, Hunger, Felt, Speed;
        /// <summary>Seconds before he can strike: the way to the enemy, or what is left of the last blow.</summary>
        public double Wait;
    }

    /// <summary>The enemy or boss that stands there.</summary>
    public sealed class Foe(EnemyInfo row, double health, double blow)
    {
        public readonly double Health = health, Blow = blow;
        public double Left = health, UntilBlow;
        public EnemyInfo Row => row;
    }

    /// <summary>True after a retreat, until somebody has looked.</summary>
    public bool JustCleared { get; set; }

    /// <summary>Hit points of an unhurt soldier, in the middle.</summary>
    public double AverageLife => soldiers.Count == 0 ? 0 : Math.Exp(soldiers.Average(soldier => Math.Log(soldier.FullLife)));

    /// <summary>What all soldiers on the field do in a second.</summary>
    public double Harm => soldiers.Sum(soldier => soldier.Blow / soldier.Interval);

    /// <summary>What a kind's soldiers add to that of all others.</summary>
    public double HarmOf(int kind)
    {
        var own = soldiers.Where(soldier => soldier.Kind == kind).Sum(soldier => soldier.Blow / soldier.Interval);
        return own / Math.Max(Harm - own, 1);
    }

    /// <summary>A new workshop sends its first soldier at once.</summary>
    public void Open(int kind) => workshops.Add(new(StaticData.GetInfo<OccupationInfo>(kind)!));

    /// <summary>The workshops work faster for so many seconds.</summary>
    public void HurryFor(double seconds) => hurry = seconds;

    /// <summary>A retreat sends everybody home.</summary>
    public void Clear()
    {
        soldiers.Clear();
        JustCleared = true;
        foreach (var workshop in workshops) workshop.UntilNext = 0;
    }

    /// <summary>One tick; the foe loses what the soldiers do, and strikes back.</summary>
    public void Step(Foe? foe)
    {
        hurry -= Tick;
        foreach (var workshop in workshops)
            if ((workshop.UntilNext -= Tick) <= 0) Send(workshop);

        if (foe != null && soldiers.Count > 0 && (foe.UntilBlow -= Tick) <= 0) Strike(foe);

        for (var i = soldiers.Count - 1; i >= 0; i--)
        {
            var soldier = soldiers[i];
            if ((soldier.Life -= soldier.Hunger * Tick) <= 0)
            {
                soldiers.RemoveAt(i);
                continue;
            }
            if (soldier.Wait > 0) soldier.Wait -= Tick;
            if (foe == null || soldier.Wait > 0) continue;
            foe.Left -= soldier.Blow;
            soldier.Wait += soldier.Interval;
        }
    }

    void Send(Workshop workshop)
    {
        var values = valuesOf(workshop.Kind.SoldierID);
        workshop.UntilNext += values.productionTime * (hurry > 0 ? 1 - values.productionTime_Turbo : 1);
        // Some flee and never strike, some are brave and strike twice as hard; courage shifts one to the other.
        var brave = Math.Min(values.courage, 100) / 500;
        var courage = 1 - (0.2 - brave) + brave;
        var speed = GameData.PlayerInfo.TrainBuff.buff_XRSD;
        var life = (double)values.hp * 100;
        soldiers.Add(new(workshop.Kind.SoldierID)
        {
            Blow = (double)values.attack * courage * (1 + values.critical * (values.damage - 1)),
            Interval = values.attackSpeed / (1 + Tools.ToFloat(speed) / 100),
            FullLife = life,
            Life = life,
            Hunger = life / workshop.Kind.Hunger,
            Felt = Math.Max(0, (100 - values.defense / 10) * (100 - (int)values.downHurt) / 10000.0),
            Speed = workshop.Speed,
            Wait = (Way - workshop.Reach) / workshop.Speed,
        });
    }

    void Strike(Foe foe)
    {
        foe.UntilBlow = foe.Row.AttackSpeed;
        var effect = (EnemyHitType)foe.Row.AttackEffectType;
        foreach (var soldier in soldiers)
        {
            soldier.Life -= foe.Blow * soldier.Felt;
            if (effect == EnemyHitType.Normal) continue;
            var back = effect == EnemyHitType.Diaup ? 0 : PushedBack / soldier.Speed;
            soldier.Wait = Math.Max(soldier.Wait, Tossed + back);
        }
    }
}
