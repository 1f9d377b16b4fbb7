namespace Shanmen.Game.Balance;

/// <summary>How the eight kinds of soldier grow. Each later kind is measured against those that are there when it joins.</summary>
static class Soldiers
{
    /// <summary>
    /// A kind: the grade that the first kind has when this one can join, the share of all earlier soldiers' strength that a new one brings,
    /// what opening it costs (a ninth of it), and its own temper.
    /// </summary>
    sealed record Kind(string Name, int JoinsAt, double Share, double Opening, float Production, float Interval,
        float Toughness, int Defence);

    static readonly Kind[] kinds =
    [
        new("首座弟子", 1, 1, 10, 2.8f, 1.2f, 1, 10),
        new("三袋弟子", 14, 0.6, 80, 6, 1.4f, 1.1f, 15),
        new("苗疆蛊女", 48, 0.4, 1200, 6, 1.6f, 0.8f, 5),
        new("护法罗汉", 68, 0.4, 8000, 6.5f, 1.8f, 1.6f, 40),
        new("华山剑客", 79, 0.4, 25000, 6, 1, 0.9f, 10),
        new("峨眉修士", 88, 0.35, 70000, 6, 1.5f, 1.1f, 15),
        new("唐门门徒", 94, 0.35, 120000, 5.5f, 0.9f, 0.8f, 5),
        new("逍遥墨客", 145, 0.35, 1e8, 6.5f, 2, 1, 15),
    ];

    const float FirstAttack = 7, FirstHealth = 8, FirstPrice = 10;

    /// <summary>
    /// Cycles shrink only a little, since every workshop keeps its stay ÷ cycle soldiers on the field: to this share with the
    /// stages that players reach, and by so many seconds with the last level of the manual that shortens them.
    /// </summary>
    const double AtHighestStage = 0.95, WholeManual = 0.4;

    /// <summary>
    /// What a grade adds to the first kind, as a share of its first value. Later kinds grow more evenly, as they join with more.
    /// </summary>
    const double Growth = 0.25;

    /// <summary>A new kind's grades are cheaper than the first one's, so that it catches up within minutes.</summary>
    const double Bargain = 0.4;

    /// <summary>The exponent by which the price of a grade grows.</summary>
    const double PriceGrowth = 0.1046;

    public static IEnumerable<SoldierGradeInfoAll> Grades()
    {
        var rows = new List<SoldierGradeInfoAll>();
        foreach (var kind in kinds)
        {
            var first = rows.Count == 0;
            var attack = first ? FirstAttack : kind.Share * kind.Interval * kind.Production
                * rows.Sum(row => At(row.Attack, row.Attack_up, Beside(row, kind.JoinsAt)) / row.AttackSpeed / row.ProductionTime);
            var health = first ? FirstHealth : kind.Toughness * rows.Average(row => At(row.Hp, row.Hp_up, Beside(row, kind.JoinsAt)));
            var growth = first ? Growth : 1.0 / kind.JoinsAt;
            rows.Add(new()
            {
                SoldierID = rows.Count + 1,
                SoldierName = kind.Name,
                ProductionTime = kind.Production,
                ProductionTime_up = 0.002f,
                ProductionTime_min = Short(kind.Production * AtHighestStage - WholeManual),
                ProductionTime_Turbo = 0.5f,
                AttackSpeed = kind.Interval,
                Critical = 0.05f,
                Damage = 1.5f,
                Defense = kind.Defence,
                Attack = Short(attack),
                Attack_up = Short(attack * growth),
                Hp = Short(health),
                Hp_up = Short(health * growth),
                Price_n = Short(kind.Opening),
                Price_n2 = first ? FirstPrice : Short(FirstPrice * Bargain * Math.Exp(PriceGrowth * kind.JoinsAt)),
            });
        }
        return rows;
    }

    /// <summary>
    /// The grade that a kind has while the first one stands at this grade: players keep the prices of the next grades level.
    /// </summary>
    static int Beside(SoldierGradeInfoAll row, int grade) => Math.Max(1, grade - (int)(Math.Log(row.Price_n2 / FirstPrice) / PriceGrowth));

    static double At(float value, float growth, int grade) =>
        (value + growth * (grade - 1)) * Math.Pow(2, StaticData.GetSoldierStage(grade) - 1);

    /// <summary>Three digits that count.</summary>
    public static float Short(double value)
    {
        if (value == 0) return 0;
        var step = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(value))) - 2);
        return (float)(Math.Round(value / step) * step);
    }
}
