using System.Numerics;
using Shanmen.Game.Battle;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads to the second workshop, when its kind of soldiers has opened, and pays for it.</summary>
public sealed class NewSoldierGuide : GuideBace
{
    const int Kind = 2;

    static readonly BigInteger Gift = 900;

    static PlantItem Workshop => PlantManage.Instance!.plantItemList[Kind - 1];

    public override void Init()
    {
        base.Init();
        actionList.AddRange([ShowKind, LeadToWorkshop, PayWorkshop, End]);
        NextAction(null);
    }

    void ShowKind()
    {
        OpenNotice();
        NextAction(null);
    }

    static UIUnlockPanel OpenNotice()
    {
        var notice = UIManager.Instance.ShowPopUp<UIUnlockPanel>()!;
        notice.UpdateUI(Kind);
        return notice;
    }

    void LeadToWorkshop()
    {
        CloseHeroAndTip();
        CloseNextBtn();
        var notice = UIManager.Instance.GetBase<UIUnlockPanel>() is { Active: true } open ? open : OpenNotice();
        Screen.scrollRect.Vertical = false;
        ShowGuideViewAndFingerAnim(notice.go.Node);
        WaitFor(notice.go);
    }

    void PayWorkshop()
    {
        CloseGuideViewAndFingerAnim();
        UIManager.Instance.GetBase<UIUnlockPanel>()?.Hide();
        if (!Workshop.isLock)
        {
            NextAction(null);
            return;
        }
        BlockTaps();
        Screen.scrollRect.Vertical = false;
        Screen.ScrollToWorkshop(Kind, 0.2f).OnComplete(() =>
        {
            GameData.AddGold(Gift, GetGoldPos.测试, true);
            CloseNextBtn();
            ShowGuideViewAndFingerAnim(Workshop.unlock.Node);
            WaitFor(Workshop.unlock, static () => !Workshop.isLock);
        });
    }

    void End() => NextAction(null);
}
