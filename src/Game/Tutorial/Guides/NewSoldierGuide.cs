/*
 * Walks through a notice about the new kind, a tap on its button, and the purchase of the workshop
 * with gold given just beforehand. The steps run in the order set in Init, each handing over to
 * the next. RewardQuickBuyer stands apart from them and pays the same gift without a lesson.
 */
using System.Numerics;
using Shanmen.Game.Battle;
using Shanmen.Game.Moments;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads to the second workshop, when its kind of soldiers has opened, and pays for it.</summary>
public sealed class NewSoldierGuide : GuideBace<NewSoldierGuide.Steps>
{
    public enum Steps { ShowKind, LeadToWorkshop, PayWorkshop, Finish }

    public const int Kind = 2;

    static readonly BigInteger Gift = 900;

    /// <summary>
    /// Kinds count from 1 and the list from 0, so kind 2 is at index 1.
    /// </summary>
    static PlantItem Workshop => PlantManage.Instance!.plantItemList[Kind - 1];

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.ShowKind, ShowKind),
            (Steps.LeadToWorkshop, LeadToWorkshop),
            (Steps.PayWorkshop, PayWorkshop),
            (Steps.Finish, GoOn));
        GoOn();
    }

    static void Pay() => GameData.AddGold(Gift, GetGoldPos.测试, isUpdate: true);

    /// <summary>Whoever has bought the workshop before he could be led there gets his gift, too, and needs no lesson.</summary>
    public static void RewardQuickBuyer()
    {
        // Without this check, a call after PayWorkshop has paid would add the gift a second time.
        if (Guides.IsFinished(GuideType.NewSoldierGuide) || Guides.Runs(GuideType.NewSoldierGuide)) return;
        Pay();
        GuideManager.AheadFinishGuid(GuideType.NewSoldierGuide);
    }

    void ShowKind()
    {
        if (!Workshop.isLock)
        {
            End();
            return;
        }
        OpenNotice();
        GoOn();
    }

    static UIUnlockPanel OpenNotice()
    {
        var notice = UIManager.Instance.ShowPopUp<UIUnlockPanel>();
        notice.UpdateUI(Kind);
        return notice;
    }

    void LeadToWorkshop()
    {
        CloseHeroAndTip();
        // ShowKind leaves the notice open; if it no longer shows, it is opened again, because its
        // button is needed here.
        var notice = IsShown<UIUnlockPanel>() ? Shown<UIUnlockPanel>() : OpenNotice();
        Screen.CanScroll = false;
        AskFor(notice.go);
    }

    void PayWorkshop()
    {
        CloseGuideViewAndFingerAnim();
        UIManager.Instance.GetBase<UIUnlockPanel>()?.Hide();
        // A workshop that is already open skips both the scrolling and the gift.
        if (!Workshop.isLock)
        {
            GoOn();
            return;
        }
        BlockTaps();
        Screen.CanScroll = false;
        Screen.ScrollToWorkshop(Kind, 0.2f).OnComplete(() =>
        {
            Pay();
            AskFor(Workshop.unlock, static () => !Workshop.isLock);
        });
    }
}
