namespace Shanmen.Game.Tests;

/// <summary>One gold boost after the other, and faster workshops while a boss holds him up or the main line's task asks for them.</summary>
sealed class Boosting(Newcomer newcomer) : Visit(newcomer)
{
    public override bool IsDue => WantsGold || WantsHurry;

    static string? Asked =>
        (StaticData.GetInfo<MainTaskEarly>(Player.NowMissionIndex) ?? (MainTaskRow?)StaticData.GetInfo<MainTask>(Player.NowMissionIndex))
        ?.MainTaskTypes;

    static bool WantsGold => Has(FunctionType.CoinSpeedUp) && (Asked == "铜钱加速" || !GameData.IsGetGoldDouble()) && GameData.HasGoldBoostLeft;

    bool WantsHurry => Has(FunctionType.TrainingSpeedUp) && (Asked == "训练加速" || Newcomer.Fighting.IsHeldUp
        && Player.SpeedUpTime <= TimeUtil.GetTimeStamp() && Player.DayReward_UpSpeed < Balance.Boosts.HurriesADay);

    public override void Make()
    {
        if (WantsGold && Hands.Tap(Page.gameSkillPanel.getGoldBtn.Node)) Hands.Take("UIGoldSpeedUpPanel/speedUpBtn");
        if (WantsHurry && Hands.Tap(Page.gameSkillPanel.speedUpBtn.Node)) Hands.Take("UISpeedUpPanel/speedUp");
    }
}
