/*
 * Init draws the page for one manual and is run again after each purchase and each turn of the
 * arrows, so the page holds no state of a single level. A tap and a hold both go through
 * LevelUpEvent, which pays, raises the manual and redraws. Enabled notes which manuals are locked
 * when the pop-up opens; Hide compares that list with the present, announces what has opened and
 * tells the training hall to redraw.
 */
namespace Shanmen.Game.Soldiers;

/// <summary>Sells the levels of a manual, one for each tap or step of a hold. Its arrows lead through all manuals.</summary>
public sealed class UIUpTrainPop : UIBase, IGalleryScreen
{
    [Node] public Button closeBtn;
    [Node] public PriceButton levelUpBtn;
    [Node(Id = nameof(levelUpBtn))] PressedManager pressedManager;
    [Node] Button levelMaxBtn, unLockBtn, nextLeftBtn, nextRightBtn;
    [Node] ManualHead head;
    [Node] ItemList<ValueRow> describe;
    [Node] Label UnLockDes, medals;

    Manual manual;
    Manual[] lockedAtFirst = [];

    string LockText => $"{Manual.Of(manual.Row.Premise).Row.Name}达到{manual.Row.Premise_Lv}层后，解锁本秘籍。";

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        nextLeftBtn.Clicked += NextLeftEvent;
        nextRightBtn.Clicked += NextRightEvent;
        levelMaxBtn.Clicked += static () => UIStoreTipsPop.Say("已满级");
        unLockBtn.Clicked += () => UIStoreTipsPop.Say(LockText);
        levelUpBtn.Clicked += () => LevelUpEvent(refusal: "元气不足，可通过修炼获取元气。");
        // The hold buys through the same method as the tap and differs only in the words of its
        // refusal.
        pressedManager.AddPressedAction(() => LevelUpEvent(refusal: "元气不够"));
        pressedManager.AddExitAction(pressedManager.OnPointerUp);
    }

    /// <summary>
    /// Taken here and not in Init, which runs after every purchase and would forget what was locked
    /// at the start.
    /// </summary>
    protected override void Enabled() => lockedAtFirst = [.. Manual.All.Where(static manual => !manual.IsOpen)];

    public void Init(Manual shown)
    {
        manual = shown;
        head.Fill(manual);
        ShowNextLevelNum();
        levelMaxBtn.Active = manual.IsAtCap;
        unLockBtn.Active = UnLockDes.Active = !manual.IsOpen;
        // LockText looks up the manual named in Premise, so it is built only for a locked one.
        if (!manual.IsOpen) UnLockDes.Text = LockText;
        levelUpBtn.Active = medals.Active = manual is { IsOpen: true, IsAtCap: false };
        levelUpBtn.ShowCost("Icon/jade-medal", $"{manual.Price}", manual.CanRise);
        medals.Text = $"现有元气：{GameData.Medal}";
    }

    void ShowNextLevelNum() => describe.Fill(Values(), (row, value) =>
    {
        row.Name(value.Title, manual.BonusIcon);
        // At the cap there is no next value to promise, so that side stays empty.
        row.Fill(value.Now, manual.IsAtCap ? "" : value.Next);
    });

    /// <summary>One line; the manual of luck has two, the chances of a lower and of a higher stone.</summary>
    (string Title, string Now, string Next)[] Values()
    {
        if (manual.Kind != ManualBonus.Luck)
            return [(manual.Row.BuffTypeString, manual.InWords(manual.Total), manual.InWords(manual.NextTotal))];
        // The lower stone is one stage below and takes the rest of the hundred: stage 3 with a
        // chance of 30 shows stage 2 at 70% and stage 3 at 30%.
        var now = Manual.StoneOdds(manual.Total);
        var next = Manual.StoneOdds(manual.NextTotal);
        return
        [
            ("低阶矿石", $"{now.Stage - 1}阶段{100 - now.Chance}%", $"{next.Stage - 1}阶段{100 - next.Chance}%"),
            ("高阶矿石", $"{now.Stage}阶段{now.Chance}%", $"{next.Stage}阶段{next.Chance}%"),
        ];
    }

    void NextLeftEvent() => Browse(-1);

    void NextRightEvent() => Browse(1);

    void Browse(int step)
    {
        var all = Manual.All.ToList();
        // Adding the count keeps the sum from going below zero, where % would give a negative
        // index. Among 10 manuals a step left from index 0 gives 9, and a step right from 9 gives
        // 0.
        Init(all[(all.IndexOf(manual) + step + all.Count) % all.Count]);
    }

    void LevelUpEvent(string refusal)
    {
        if (!manual.CanRise)
        {
            // Ends the hold first, so that it doesn't repeat the refusal at every step.
            pressedManager.OnPointerUp();
            UIStoreTipsPop.Say(refusal);
            return;
        }
        // Paid before the level rises, while Price is still the one that the button shows.
        GameData.UseMedal(manual.Price, manual.Row.Name);
        manual.Raise();
        GameData.RecordDayRewardCount(nameof(PlayerInfo.DayReward_UpMiJi));
        GameData.NowMissionCountAdd(NowMissionType.UpMiJi);
        head.Shine();
        // Brings in the new price and totals, and swaps the buttons when this level was the last.
        Init(manual);
    }

    public override void Hide()
    {
        base.Hide();
        SwichIsNewMijiUnLock();
        // Sent once for the whole visit, also when nothing was bought, and not for each level.
        // UITrainPanel answers by filling its cards again.
        EventSystem.Broadcast(Const.Event_TrainLevelUp, manual.ID);
    }

    /// <summary>Tells of the manuals that the levels bought here have opened.</summary>
    void SwichIsNewMijiUnLock()
    {
        Manual[] opened = [.. lockedAtFirst.Where(static manual => manual.IsOpen)];
        // Emptied so that another Hide without a new opening announces nothing twice.
        lockedAtFirst = [];
        UIGetNewMijiPop.Announce(opened);
    }

    void IGalleryScreen.FillForGallery() => Init(Manual.Of(3));

    [GalleryState]
    void Luck() => Init(Manual.Of(4));

    [GalleryState]
    void Locked() => Init(Manual.Of(9));

    [GalleryState]
    void AtCap()
    {
        var skipping = Manual.Of(7);
        while (!skipping.IsAtCap) skipping.Raise();
        Init(skipping);
    }
}
