namespace Shanmen.Game.Balance;

/// <summary>He takes the next gold boost when the last has run out, and hurries the workshops while a boss holds him up.</summary>
sealed class Boosts(AveragePlayer player) : Habit(player)
{
    const double Short = 300, Long = 600;
    const int ShortGoldBoosts = 5;
    public const int HurriesADay = 6;

    /// <summary>The multiple that each gold boost of a day brings.</summary>
    static readonly int[] ladder = [2, 2, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5, 5];

    int day, goldBoosts, hurries;
    double goldEnds, hurryEnds;

    public int GoldMultiple => Calendar.Now < goldEnds ? ladder[goldBoosts - 1] : 1;

    public bool IsHurrying => Calendar.Now < hurryEnds;

    public override bool IsOpen => Player.Has(FunctionType.CoinSpeedUp) && Player.Uses(Pursuit.Boosts);

    public override void Look()
    {
        if (day != Calendar.Day)
        {
            day = Calendar.Day;
            goldBoosts = 0;
            hurries = 0;
        }
        if (Calendar.Now >= goldEnds && goldBoosts < ladder.Length)
        {
            goldEnds = Calendar.Now + (goldBoosts++ < ShortGoldBoosts ? Short : Long);
            Player.TakeForVideo();
        }
        if (IsHurrying || hurries == HurriesADay || !Player.IsHeldUp || !Player.Has(FunctionType.TrainingSpeedUp)) return;
        hurries++;
        hurryEnds = Calendar.Now + Short;
        Player.TakeForVideo();
    }
}
