/*
 * Both visits spend what he has on the training screen. HallVisit enters the hall, cultivates or
 * retreats if a boss holds him up, and then trains. The retreat must come before Train and ends in
 * the hall again, because Train taps the cards there. Training.Next and Altar.Next are asked anew
 * in each round, so every purchase can change the next choice.
 */
using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>While a boss holds him up he cultivates, and in the end he retreats. All medals go into manuals.</summary>
sealed class HallVisit(Newcomer newcomer) : Visit(newcomer)
{
    const string Gate = nameof(UIReclusionPop), Hint = nameof(UIReclusionHintPop), Study = nameof(UIUpTrainPop);
    const int MostLevels = 100;

    /// <summary>
    /// The highest level at his last counted retreat, 0 before the first. With 40 here,
    /// RetreatBeforeLeaving does nothing until MaxLevel is 41.
    /// </summary>
    int retreatedAt;

    public int Retreats { get; private set; }

    bool MayRetreat => Knows(GuideType.UnlockTrainGuide) && Newcomer.Fighting.IsHeldUp && Player.Level >= UITrainPanel.GetTrainLevel();

    bool WantsRetreat => MayRetreat && Newcomer.Fighting.SecondsInLevel > Playthrough.Patience;

    /// <summary>
    /// Unlike a retreat this needs no patience, only a cultivation left and the ingots for it.
    /// </summary>
    bool WantsCultivation => MayRetreat && GameData.CultivationsLeft > 0 && GameData.IsHaveDiamond(UIXiuLianPop.FurtherPrice);

    public override bool IsDue => Knows(GuideType.UnlockTrainGuide) && (WantsRetreat || WantsCultivation || Training.Next.CanRise);

    public override void Make()
    {
        Enter();
        // Tap stops at the first button he can't reach, and then a retreat may still follow. A
        // cultivation that gets through rules out the retreat for this visit.
        if (WantsCultivation && Hands.Tap("reclusionBtn", Gate + "/qxxiuLianBtn")) Hands.Take("UIXiuLianPop/QXXiuLianBtn");
        else if (WantsRetreat) Retreat();
        Train();
    }

    /// <summary>The soldiers win the first levels back while he is away.</summary>
    public void RetreatBeforeLeaving()
    {
        if (!MayRetreat || Player.MaxLevel <= retreatedAt) return;
        Enter();
        Retreat();
        Train();
    }

    void Enter()
    {
        Hands.Take("UIMainPanel/drill");
        Hands.Take("UITrainPanel/trainBtn");
    }

    void Retreat()
    {
        Hands.Tap("reclusionBtn", Gate + "/gjxiuLianBtn", Hint + "/Practice_Button", Hint + "/yesBtn");
        Hands.Settle();
        // The levels decide, not the taps: while Level equals MaxLevel, no retreat is counted and
        // retreatedAt stays.
        if (Player.Level == Player.MaxLevel) return;
        Retreats++;
        retreatedAt = Player.MaxLevel;
        Enter();
    }

    /// <summary>He gives each manual several levels in a row, to save himself the ways.</summary>
    void Train() => Repeat(MostLevels, () =>
    {
        const double QuickTap = 0.1, Dearer = 1.3;
        var manual = Training.Next;
        // The limit is fixed before the first tap. A manual that costs 100 now is raised until its
        // price passes 130, and then Training.Next chooses again.
        var dearest = manual.Price * Dearer;
        if (!manual.CanRise || !Hands.Tap(TrainingGame.Hall.cards[manual.Row.PosIndex].Node)) return false;
        Repeat(MostLevels, () => manual.CanRise && manual.Price <= dearest && Hands.Tap(Game.Find(Study + "/levelUpBtn"), QuickTap));
        // Clears the manual's pop-up away, so that the next card can be tapped.
        Hands.Settle();
        return true;
    });
}

/// <summary>The cheapest level of a treasure first.</summary>
sealed class TreasureVisit(Newcomer newcomer) : Visit(newcomer)
{
    const int MostLevels = 20;

    public override bool IsDue =>
        Knows(GuideType.UnlockTrainGuide) && Has(FunctionType.Things) && (!Knows(GuideType.UnlockTreasureGuide) || Altar.Next is not null);

    public override void Make()
    {
        Hands.Take("UIMainPanel/drill");
        Hands.Take("UITrainPanel/treasureBtn");
        // Ids count from 1 and the list from 0, so treasure 3 is TreasureItems[2].
        Repeat(MostLevels, () => Altar.Next is { } treasure
            && Hands.Tap(TrainingGame.Hall.treasurePanel.TreasureItems[treasure.Id - 1].Btn.Node)
            && Hands.Tap("UITrainPanel/DetailUpBtn") && Hands.Take("UITreasureUpPop/UpBtn"));
    }
}
