namespace Shanmen.Game.Dungeons;

/// <summary>A pop-up that asks for yes or no. Every answer closes it.</summary>
public abstract class QuestionPop : UIBase
{
    [Node] Button closeBtn, noBtn, yesBtn;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        noBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
        yesBtn.Clicked += Agree;
    }

    protected abstract void Agree();
}

/// <summary>Asks before a run is given up. In a fight that counts as a lost point, with its drops.</summary>
public sealed class UIEctypeGiveUpPop : QuestionPop
{
    bool isInBattle;

    public void BattlePanelInit() => isInBattle = true;

    public void EctypePanelInit() => isInBattle = false;

    protected override void Agree()
    {
        if (isInBattle) EctypeBattleManager.Instance.PointChallengeFail();
        else if (DungeonRun.IsOn) UIEctypePanel.Instance.EndRun();
    }
}

/// <summary>Asks a player who has turned the revival down. Unless he gives up, the offer comes again.</summary>
public sealed class UIReviveSurePop : QuestionPop
{
    protected override void Agree() => EctypeBattleManager.Instance.PointChallengeFail();
}

/// <summary>Offers the dungeons' store to a player who is short of their goods.</summary>
public sealed class UIEctypeJumpPop : QuestionPop
{
    Action? callBack;

    public void Init(Action agreed) => callBack = agreed;

    protected override void Agree()
    {
        callBack?.Invoke();
        callBack = null;
    }
}
