using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Balance;

/// <summary>Focused cultivation as often as it is allowed, and manuals for all medals.</summary>
sealed class Training(AveragePlayer player) : Habit(player)
{
    /// <summary>The manuals that everybody trains. He weighs the price of a level by how little it does for his damage.</summary>
    const string Attack = "易筋经", Health = "铁布衫", Gold = "飞龙探云手";
    const double HealthCounts = 3, GoldCounts = 2, OthersCount = 1.5;

    int day, price;

    /// <summary>The manual that he saves his medals for.</summary>
    public static Manual Next =>
        Manual.All.Where(manual => manual is { IsOpen: true, IsAtCap: false }).MinBy(manual => manual.Price * Weight(manual.Row));

    public override bool IsOpen => Player.Has(FunctionType.Drill);

    /// <summary>Seconds of play before the first medals.</summary>
    public double? Began { get; private set; }

    public int MedalsEver { get; private set; }

    public override void Look()
    {
        if (!Player.Uses(Pursuit.Manuals)) return;
        if (day != Calendar.Day)
        {
            day = Calendar.Day;
            price = UIXiuLianPop.FirstPrice;
            GameData.ChangeQXxiulianCount(isRecord: true);
        }
        // The lesson's is free. Later he waits until he stands at his best level, where it pays most.
        if (Began == null)
        {
            Began = Calendar.Played;
            Cultivate(advanced: false);
        }
        else if (Player.IsHeldUp && Player.MayRetreat && Record.QXXiuLianCount > 0 && Player.Pay(price, "cultivation"))
        {
            GameData.ChangeQXxiulianCount(isRecord: false);
            Cultivate(advanced: false);
            price = UIXiuLianPop.FurtherPrice;
        }
    }

    /// <summary>Takes what a retreat pays, and trains with it.</summary>
    public void Cultivate(bool advanced)
    {
        var (gold, offered) = RetreatRewards.Offer(Record.Level);
        var medals = RetreatRewards.Paid(advanced ? RetreatRewards.AdvancedMedals(offered) : offered, advanced).Total;
        Player.Earn(gold);
        GameData.AddMedal(medals, "");
        MedalsEver += medals;
        while (Next is { CanRise: true } next)
        {
            GameData.UseMedal(next.Price, next.Row.Name);
            next.Raise();
        }
        Player.Reckon();
    }

    static double Weight(TrainList manual) =>
        manual.Name switch { Attack => 1, Health => HealthCounts, Gold => GoldCounts, _ => OthersCount };
}
