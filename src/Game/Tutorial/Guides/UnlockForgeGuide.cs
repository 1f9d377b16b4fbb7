using System.Numerics;
using Shanmen.Game.Soldiers;

namespace Shanmen.Game.Tutorial;

/// <summary>Leads through the forge: two stones are made and merged, the new one is burnt for gear, the machines start.</summary>
public sealed class UnlockForgeGuide : GuideBace<UnlockForgeGuide.Steps>
{
    public enum Steps
    {
        [Tip] Welcome,
        MakeStone,
        MakeAnother,
        [Tip] TeachMerge,
        PointAtReward,
        [Tip] TeachStove,
        [Tip] PointAtAdd,
        [Tip] ExplainRoulette,
        WaitForResult,
        [Tip] StartMachines,
        LeaveForge,
    }

    /// <summary>Heights at which the elder doesn't hide what he speaks of.</summary>
    const float BelowStands = -230, AboveAddButton = -210, BelowRoulette = -510;

    /// <summary>Lies around both ends of the drag that is being taught.</summary>
    [Node] Node dragArea;

    static UIForgePanel Forge => UIManager.Instance.GetBase<UIForgePanel>()!;

    static UIForgeItemParent Grid => Forge.grid;

    /// <summary>The stand of the best stone; an empty one only where the player had no ore.</summary>
    static UIForgeItem Best => Grid.itemList.MaxBy(static stand => stand.Level)!;

    public override void Init()
    {
        base.Init();
        SetSteps(
            (Steps.Welcome, () => Tell()),
            (Steps.MakeStone, PointAtCart),
            (Steps.MakeAnother, PointAtCart),
            (Steps.TeachMerge, TeachMerge),
            (Steps.PointAtReward, PointAtReward),
            (Steps.TeachStove, TeachStove),
            (Steps.PointAtAdd, PointAtAdd),
            (Steps.ExplainRoulette, ExplainRoulette),
            (Steps.WaitForResult, CloseAll),
            (Steps.StartMachines, StartMachines),
            (Steps.LeaveForge, () => LeadBack(Menu.battle)));
        GoOn();
    }

    protected override Steps? Rollback(Steps saved)
    {
        Menu.OpenForge();
        var step = saved switch
        {
            Steps.ExplainRoulette => Steps.PointAtAdd,
            Steps.WaitForResult => Steps.StartMachines,
            _ => saved,
        };
        if (step == Steps.LeaveForge) ForgeAutoTime.StartForgeAutoCreateCom();
        if (Best.Level != Stones.None)
        {
            if (step == Steps.PointAtReward) UIGetNewStonePop.Open(Best.Level);
            if (step == Steps.PointAtAdd) Grid.Burn(Best);
        }
        return step;
    }

    void PointAtCart()
    {
        CloseHeroAndTip();
        PointAt(Forge.createStoneBtn.Node);
    }

    void TeachMerge()
    {
        ShowHeroAndTip(BelowStands);
        // The tap that ended the last step makes its stone only after this listener.
        NextFrame(() =>
        {
            if (Stones.LowestPair(Stones.Slots) is not var (from, to))
            {
                GoOnWithoutMerge();
                return;
            }
            var (source, target) = (Grid.itemList[from], Grid.itemList[to]);
            TeachDrag(source, target.Node, source.Node, target.Node);
            WaitUntil(() => Grid.nowDragItem is null && source.Level != target.Level, GoOnWithoutMerge);
        });
    }

    /// <summary>The game was ended while the two stones met, or there are no two to merge.</summary>
    void GoOnWithoutMerge()
    {
        if (Best.Level > GameData.PlayerInfo.NowMaxForgeStoneID) UIGetNewStonePop.OpenIfNew(Best.Level);
        else GoOn();
    }

    void PointAtReward()
    {
        CloseHeroAndTip();
        if (UIManager.Instance.GetBase<UIGetNewStonePop>() is not { Active: true } pop)
        {
            GoOn();
            return;
        }
        CloseNextBtn();
        ShowGuideView(pop.answers);
        ShowFingerAnim(pop.yesBtn.Node);
    }

    void TeachStove()
    {
        if (Best.Level == Stones.None || GameData.PlayerInfo.soldierWeaponList.Count == 0)
        {
            JumpTo(Steps.StartMachines);
            return;
        }
        ShowHeroAndTip(BelowStands);
        Grid.guideMoveToStove = true;
        PointAtStove();
    }

    /// <summary>Again whenever the player has put the stone on another stand.</summary>
    void PointAtStove()
    {
        var stand = Best;
        TeachDrag(stand, Forge.stove.Node, stand.Node);
        WaitUntil(() => Grid.nowDragItem is null && Best != stand, PointAtStove);
    }

    /// <param name="touchable">The stands whose stones may be taken.</param>
    void TeachDrag(UIForgeItem from, Node to, params Node[] touchable)
    {
        var grid = Grid;
        AtEnd(() => grid.Fence = null);
        CloseNextBtn();
        Show();
        // All stands move when the player gets a further one.
        OnEvent(Const.Event_AddForgePlant, Show);

        void Show()
        {
            var reach = from.Node.Size / 2;
            var low = Vector2.Min(from.thisPos - reach, to.WorldPosition - to.Size / 2);
            var high = Vector2.Max(from.thisPos + reach, to.WorldPosition + to.Size / 2);
            dragArea.WorldPosition = (low + high) / 2;
            dragArea.Size = high - low;
            grid.Fence = dragArea;
            ShowGuideView(dragArea, touchable: touchable);
            ShowDrag(from.Node, to);
        }
    }

    void PointAtAdd()
    {
        var choice = UIManager.Instance.GetBase<UIReadyPop>();
        // A disciple whose gear can't grow any more leaves nothing to show.
        if (choice is not { Active: true, AddBtn.Interactable: true })
        {
            choice?.Hide();
            JumpTo(Steps.StartMachines);
            return;
        }
        PointAt(choice.AddBtn.Node);
        ShowHeroAndTip(AboveAddButton);
    }

    void ExplainRoulette()
    {
        CloseGuideViewAndFingerAnim();
        ShowHeroAndTip(BelowRoulette);
    }

    void StartMachines()
    {
        Conclude();
        ForgeAutoTime.StartForgeAutoCreateCom();
    }
}
