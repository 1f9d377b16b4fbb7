using Shanmen.Game.Arena;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads into the arena and through a first duel. It needs the server, so it lets go of a player who can't get in.</summary>
public sealed class UnlockArenaGuide : GuideBace<UnlockArenaGuide.Steps>
{
    public enum Steps
    {
        PointAtArena,
        WaitForGroup,
        [Tip] PointAtRival,
        WaitForResult,
        [Tip] TellOfPrestige,
        [Tip] TellOfRewards,
        Finish,
    }

    /// <summary>How long the rival's card takes to come to rest.</summary>
    const float CardSeconds = 0.3f;
    const float ScrollSeconds = 0.25f;

    /// <summary>The elder stands above the rival, and later below the result.</summary>
    const float AboveRival = 330, BelowResult = -450;

    static UIColiseumPanel Coliseum => UIColiseumPanel.Instance;

    static bool HasLeft => UIMainPanel.Module != ModuleType.Arena;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.PointAtArena, PointAtArena),
            (Steps.WaitForGroup, WaitForGroup),
            (Steps.PointAtRival, PointAtRival),
            (Steps.WaitForResult, WaitForResult),
            (Steps.TellOfPrestige, () => Tell(BelowResult)),
            (Steps.TellOfRewards, () => Conclude(BelowResult)),
            (Steps.Finish, GoOn));
        GoOn();
    }

    protected override Steps? Rollback(Steps saved)
    {
        if (saved >= Steps.WaitForResult) return null;
        if (saved == Steps.PointAtArena) return saved;
        Menu.OpenArena();
        // The rival's card shows only when the group has come again.
        return Steps.WaitForGroup;
    }

    void PointAtArena()
    {
        if (Coliseum.Active)
        {
            GoOn();
            return;
        }
        BlockTaps();
        Screen.UnfoldRightPop();
        // On a scrolled page the button may lie behind the top bar.
        Screen.ScrollTo(0, ScrollSeconds).OnComplete(() => AskFor(Screen.arenaBtn));
    }

    void WaitForGroup()
    {
        CloseAll();
        NextFrame(() => GoOnWhere(static () => Coliseum.arenaGroupInfo is not null, static () => HasLeft || Coliseum.HasFailed));
    }

    void PointAtRival()
    {
        UIManager.Instance.HideAllPopUp();
        Coliseum.Select(UIColiseumPanel.ChallengeTab);
        BlockTaps();
        After(CardSeconds, () => AskFor(Coliseum.arena.arenaInfoItems[0].threat));
        ShowHeroAndTip(AboveRival);
    }

    void WaitForResult()
    {
        CloseAll();
        GoOnWhere(static () => IsShown<UIArenaResult>(), static () => HasLeft);
    }

    /// <summary>Goes on as soon as something shows, or lets go of the player when it can't come any more.</summary>
    void GoOnWhere(Func<bool> shows, Func<bool> isLost) => WaitUntil(() => shows() || isLost(), () =>
    {
        if (shows()) GoOn();
        else Postpone();
    });
}
