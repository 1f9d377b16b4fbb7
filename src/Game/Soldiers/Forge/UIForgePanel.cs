/*
 * Ties the grid of stones, the stove and the two machines to the forge's record. Wake gives the
 * grid its drop targets and listens for changes of ore and limits. Step then keeps the countdowns
 * current, lets the stove follow a dragged stone and redraws the make button when a drag begins or
 * ends. The button and both machine runs pick from the grid's free slots through the rules in
 * Stones, and leave the making or merging itself to the grid.
 */
using System.Numerics;
using Shanmen.Game.Activities;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Soldiers;

/// <summary>The smithy: ore becomes stones, stones merge into better ones, and the stove turns them into experience for gear.</summary>
public sealed class UIForgePanel : UIBase
{
    static readonly Vector2 ToastOverStove = new(0, 287);

    [Node] public Button createStoneBtn;
    [Node] public UIForgeItemParent grid;
    [Node] public ForgeStove stove;
    [Node] Button QBtn, superAutoComBtn, autoToolBtn;
    [Node] Label stoneCountText, stoneCountTitle, autoCreateTimeText, autoComTimeText, superComText;
    [Node] Image nextStone;
    [Node] MachineModel maker, merger;
    [Node] Node superComImage, finger;

    /// <summary>
    /// What the make button showed when it was last drawn. Step compares it with the grid, so that
    /// a drag redraws the button only at its start and end.
    /// </summary>
    bool offersBin;

    /// <summary>Made on first use, not in <c>Wake</c>: the merger hides it before the screen has ever been shown.</summary>
    ForgeHint Hint => field ??= new(finger, grid, stove.Node);

    static PlayerInfo Player => GameData.PlayerInfo;

    static ForgeAutoTime Machines => ForgeAutoTime.Instance!;

    protected override void Wake()
    {
        grid.Stove = stove.Mouth;
        grid.Bin = createStoneBtn.Node;
        createStoneBtn.Clicked += CreateStoneEvent;
        superAutoComBtn.Clicked += VideoSuperAutoComEvent;
        QBtn.Clicked += QEvent;
        autoToolBtn.Clicked += AutoToolEvent;
        Listen(ForgeStoneChange, Const.Event_ForgeStoneChange, Const.Event_ForgeMaxStoneChange, Const.Event_StoreMaxStoneUse);
        this.ListenToDeveloperKeys(OpenByKey);
        // Comes last, so that a listener finds the buttons wired and the grid with its targets.
        EventSystem.Broadcast(Const.Event_UnlockForgeGuide, GuideType.UnlockForgeGuide);
    }

    public override void Show()
    {
        UIMainPanel.Instance.forge.RedPoint.Active = false;
        base.Show();
        // Fills in the countdowns at once, so that the screen doesn't wait for its first Step.
        ShowTimes();
        ADManager.UMSengEvent("dz_show");
    }

    public override void Refresh() => ForgeStoneChange();

    /// <summary>The make button tells what is left to make stones of; during a drag it takes the stone away.</summary>
    void ForgeStoneChange()
    {
        offersBin = grid.canStoveMove;
        // A batch replaces the ore in the first number only; the number after the slash is the
        // ore's limit in both cases.
        var left = Stones.HasBatch ? Player.NowCanCreateStoneCount : Player.ForgeStoneCount;
        stoneCountTitle.Text = offersBin ? "立即丢弃" : "矿石";
        stoneCountText.Text = offersBin ? "移至此处丢弃矿石" : $"{left}/{Player.ForgeMaxStoneCount}";
        nextStone.Sprite = Stones.HasBatch ? Stones.Sprite(Player.NowCanCreateStoneID) : "Icon/forge-stone-1";
    }

    protected override void Disabled() => Hint.Hide();

    protected override void Step()
    {
        ShowTimes();
        stove.Follow(grid);
        if (offersBin != grid.canStoveMove) ForgeStoneChange();
        Hint.Step((float)App.Clock.Delta);
    }

    void ShowTimes()
    {
        autoCreateTimeText.Text = Tenths(Machines.autoStoneTimeCountDown);
        autoComTimeText.Text = Tenths(Machines.autoComTimeCountDown);
        superComImage.Active = !Machines.isSuperCom;
        superComText.Active = Machines.isSuperCom;
        if (Machines.isSuperCom) superComText.Text = TimeUtil.GetShortClock((long)Machines.superComTime);

        // A countdown that has run past its end shows as zero: -0.02 becomes 0, while 3.26 becomes
        // 3.3.
        static string Tenths(float seconds) => StaticData.NumberText(MathF.Round(Math.Max(0, seconds), 1)) + "s";
    }

    void CreateStoneEvent()
    {
        Guides.Advance(GuideType.UnlockForgeGuide);
        // Supply is checked before room, so a player without ore isn't told that the stands are
        // full. A batch is enough here, even with no ore at all.
        if (Player.ForgeStoneCount <= 0 && !Stones.HasBatch) UIStoreTipsPop.Say("矿石不足，请去战斗/商城获取！", ToastOverStove);
        else if (Stones.FirstEmpty(grid.FreeSlots) is { } slot) grid.Make(slot);
        else
        {
            Hint.ShowAtOnce();
            UIStoreTipsPop.Say("格子已满");
        }
    }

    /// <summary>One run of the maker, also while the screen is hidden. It needs ore even for a stone of a bought batch.</summary>
    public void AutoCreateStone()
    {
        // Flashes on every run, even when missing ore or a full grid means that no stone is made.
        maker.Flash();
        if (Player.ForgeStoneCount > 0 && Stones.FirstEmpty(grid.FreeSlots) is { } slot) grid.Make(slot);
    }

    /// <summary>One run of the merger, also while the screen is hidden. Discovering the next level is left to the player.</summary>
    public void AutoComStone()
    {
        merger.Flash();
        // Stones of the best level reached so far are left out. If that is 5, two 5s stay where
        // they are, while two 4s may still become a 5.
        var slots = grid.FreeSlots.Where(static slot => Stones.On(slot) != Player.NowMaxForgeStoneID);
        // Without two free stones alike there is no pair, and the run ends with the hint left as
        // it was.
        if (Stones.LowestPair(slots) is not var (from, to)) return;
        Hint.Hide();
        grid.MergeByMachine(from, to);
    }

    static void VideoSuperAutoComEvent() =>
        ADManager.ShowRwAd("dz_hc_video", new VideoLimit(static () => Machines.isSuperCom, "已激活效果，请稍后再试"), SuperAutoComEvent);

    static void SuperAutoComEvent() => Machines.StartSuperCom();

    static void QEvent() => UIManager.Instance.ShowPopUp<UIForgeStudyPanel>();

    static void AutoToolEvent() => UIManager.Instance.ShowPopUp<UIComToolPop>();

    static void OpenByKey(string key)
    {
        if (key == "J") UIWorldMapPanel.Open();
        else if (key == "Q") UIManager.Instance.ShowPopUp<UISignInPop>();
    }

    [GalleryState]
    void Late()
    {
        // Each number is a stand's level, and 0 leaves it empty. The two 10s are the only stones
        // alike.
        int[] levels = [16, 15, 13, 12, 10, 10, 7, 5, 0, 4, 1, 0];
        GameData.SetForgePlant(levels.Length);
        foreach (var (slot, level) in levels.Index()) GameData.ChangePlantStone(slot, level);
        // Changing the record doesn't redraw the stands, so each is refreshed here.
        foreach (var stand in grid.itemList) stand.Refresh();
        new Goods(GoodsKind.StoneBatch, 20, 8).Pay(GoodsSource.Pack);
        Machines.StartSuperCom();
    }

    [GalleryState]
    void Dragging()
    {
        // Gives the stone about to be dragged a twin on stand 2. The press must come before the
        // move, which carries the stone from its stand to a point beside the stove.
        GameData.ChangePlantStone(0, Stones.On(2));
        grid.itemList[0].Refresh();
        App.Input.Send(PointerPhase.Down, grid.itemList[0].thisPos);
        App.Input.Send(PointerPhase.Move, stove.Node.WorldPosition + new Vector2(-70, -50));
    }
}
