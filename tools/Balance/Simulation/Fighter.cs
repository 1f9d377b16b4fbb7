namespace Shanmen.Game.Balance;

/// <summary>Lets time pass on a battlefield, while heroes strike and the player taps and shops.</summary>
sealed class Fighter(AveragePlayer player)
{
    /// <summary>Seconds between two enemies, and between two looks at the workshops.</summary>
    public const double NextEnemy = 0.7;
    const double Shopping = 1;

    double shopped;

    /// <summary>True when the foe falls in time.</summary>
    public bool Fight(Battlefield field, Foe foe, double limit = double.PositiveInfinity, double tapsASecond = 0)
    {
        for (var end = player.Calendar.Played + limit; foe.Left > 0 && player.Calendar.Played < end;)
        {
            var harm = player.SoldierHarm;
            foe.Left -= (tapsASecond * (harm / 10 + 10) + player.Heroes.Share * harm) * Battlefield.Tick;
            Tick(field, foe);
        }
        if (foe.Left > 0) return false;
        Wait(field, NextEnemy);
        return true;
    }

    public void Wait(Battlefield field, double seconds)
    {
        for (var end = player.Calendar.Played + seconds; player.Calendar.Played < end;) Tick(field, null);
    }

    void Tick(Battlefield field, Foe? foe)
    {
        field.Step(foe);
        player.Calendar.Play(Battlefield.Tick);
        if (player.Calendar.Played < shopped + Shopping) return;
        shopped = player.Calendar.Played;
        player.Shop();
    }
}

/// <summary>An enemy or boss of a grade, with the factors of his level.</summary>
sealed class Foe
{
    public Foe(int enemy, int grade, double health, double blow)
    {
        Row = StaticData.GetInfo<EnemyInfo>(enemy)!;
        Left = Health = (double)StaticData.GetComputeValue(Row.Hp_j, Row.Hp_z, grade, health);
        Blow = (double)StaticData.GetComputeValue(Row.Attack_j, Row.Attack_z, grade, blow);
    }

    public EnemyInfo Row { get; }
    public double Health { get; }
    public double Blow { get; }
    public double Left { get; set; }
    public double UntilBlow { get; set; }

    public static Foe BossOf(LevelInfo level) =>
        new(level.BossID, level.Boss_Lv, level.monster_hp_xz * level.Boss_hp_xz, level.monster_dps_xz * level.Boss_dps_xz);
}
