namespace Shanmen.Game.Balance;

/// <summary>How the eight kinds of soldier grow. Each later kind is measured against the first one at the time when it joins.</summary>
static class Soldiers
{
    const float Attack = 10, AttackGrowth = 2.5f, Health = 8, HealthGrowth = 2, Price = 10;

    /// <summary>A kind: the grade that the first kind has when it joins, what opening it costs (a ninth of it), and its own temper.</summary>
    sealed record Kind(string Name, int JoinsAt, double Opening, float Production, float Interval, float Hits, float Toughness, int Defence);

    static readonly Kind[] kinds =
    [
        new("首座弟子", 1, 10, 8, 1.2f, 1, 1, 10),
        new("三袋弟子", 12, 80, 8, 1.4f, 1, 1.1f, 15),
        new("苗疆蛊女", 32, 2600, 8, 1.6f, 1.1f, 0.8f, 5),
        new("护法罗汉", 46, 11000, 9, 1.8f, 0.9f, 1.6f, 40),
        new("华山剑客", 53, 26000, 8, 1, 1.1f, 0.9f, 10),
        new("峨眉修士", 61, 62000, 8, 1.5f, 1, 1.1f, 15),
        new("唐门门徒", 66, 95000, 7, 0.9f, 1.1f, 0.8f, 5),
        new("逍遥墨客", 106, 7e6, 9, 2, 1.2f, 1, 15),
    ];

    public static IEnumerable<SoldierGradeInfoAll> Grades() => kinds.Select((kind, i) =>
    {
        // Three fifths of the first kind's values then, without its doublings so far: the new kind makes its own on the way.
        var first = i == 0;
        var stages = Math.Pow(2, kind.JoinsAt < 10 ? 0 : kind.JoinsAt < 25 ? 1 : kind.JoinsAt / 25 + 1);
        var attack = first ? Attack : 0.6 * (Attack + AttackGrowth * (kind.JoinsAt - 1)) * stages * kind.Hits * kind.Interval / 1.2;
        var health = first ? Health : 0.6 * (Health + HealthGrowth * (kind.JoinsAt - 1)) * stages * kind.Toughness;
        return new SoldierGradeInfoAll
        {
            SoldierID = i + 1,
            SoldierName = kind.Name,
            ProductionTime = kind.Production,
            ProductionTime_up = 0.03f,
            ProductionTime_min = kind.Production * 0.55f,
            ProductionTime_Turbo = 0.5f,
            AttackSpeed = kind.Interval,
            Critical = 0.05f,
            Damage = 1.5f,
            Defense = kind.Defence,
            Attack = Short(attack),
            Attack_up = first ? AttackGrowth : Short(attack / kind.JoinsAt),
            Hp = Short(health),
            Hp_up = first ? HealthGrowth : Short(health / kind.JoinsAt),
            Price_n = Short(kind.Opening),
            Price_n2 = first ? Price : Short(Price * Math.Exp(0.1046 * kind.JoinsAt)),
        };
    });

    /// <summary>Three digits that count.</summary>
    public static float Short(double value)
    {
        if (value == 0) return 0;
        var step = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(value))) - 2);
        return (float)(Math.Round(value / step) * step);
    }
}
