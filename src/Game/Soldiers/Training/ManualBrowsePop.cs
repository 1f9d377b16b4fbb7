namespace Shanmen.Game.Soldiers;

/// <summary>One of three pages that lead to each other in a ring. Nothing opens the first, and none sells a level.</summary>
public abstract class ManualBrowsePop<TLeft, TRight> : UIBase where TLeft : UIBase where TRight : UIBase
{
    [Node] Button closeBtn, nextLeftBtn, nextRightBtn;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        nextLeftBtn.Clicked += TurnTo<TLeft>;
        nextRightBtn.Clicked += TurnTo<TRight>;
    }

    void TurnTo<T>() where T : UIBase
    {
        UIManager.Instance.ShowPopUp<T>();
        Hide();
    }
}

public sealed class UIUpTrainAttackPop : ManualBrowsePop<UIUpTrainGoldPop, UIUpTrainPowerPop>;

public sealed class UIUpTrainGoldPop : ManualBrowsePop<UIUpTrainPowerPop, UIUpTrainAttackPop>;

public sealed class UIUpTrainPowerPop : ManualBrowsePop<UIUpTrainAttackPop, UIUpTrainGoldPop>;
