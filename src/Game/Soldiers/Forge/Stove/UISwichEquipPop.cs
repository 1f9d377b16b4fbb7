namespace Shanmen.Game.Soldiers;

/// <summary>The roulette that picks the piece of gear which gets a stone's experience. The player takes it, or spins for another.</summary>
public sealed class UISwichEquipPop : StovePop, IGalleryScreen
{
    const int Cards = 10, WinningCard = 8, RespinIngots = 20;

    /// <summary>In shares of the strip's whole way, per second.</summary>
    const float FirstSpeed = 0.5f, LeastSpeed = 0.05f, Braking = 0.13f;

    /// <summary>The strip runs a little too far, and creeps back.</summary>
    const float TurnsAt = 0.98213f, StopsAt = 0.93f;

    [Node] Button skipMovingBtn, sureBtn;
    [Node] PriceButton reGetBtn;
    [Node] Node finishBtns, stopEffect;
    [Node] ScrollView strip;
    [Node] Image stoneIcon;
    [Node] Label stoneNum;

    ItemList<GearCard> cards = null!;
    /// <summary>The pieces that can still win.</summary>
    List<GearPiece> list_All = [];
    GearPiece winner;
    float position, moveSpeed;
    /// <summary>The strip runs; it runs forward, and doesn't creep back yet.</summary>
    bool moving, moveLeft;
    /// <summary>Today's free turns that led to this row. They count once its piece is taken, so a sudden end costs none.</summary>
    int freeTurns;

    bool canFreeChange => GameData.FreeWheelTurns.Value > freeTurns;

    protected override void Wake()
    {
        cards = new(strip.Node);
        skipMovingBtn.Clicked += MovingFinish;
        reGetBtn.Clicked += ReGetEvent;
        sureBtn.Clicked += SureEvent;
        Listen(BeginDay, Const.Event_NewDay);
    }

    /// <param name="soldierID">A kind with at least one piece that can take experience.</param>
    public void Init(int soldierID)
    {
        stoneIcon.Sprite = StoneSprite;
        stoneNum.Text = $"+{Stone.Exp}";
        list_All = PiecesThatGrow(soldierID);
        freeTurns = 0;
        CreateList();
    }

    protected override void Disabled() => GameData.ReturnStake(Stake.Forge);

    void CreateList()
    {
        var start = App.Random.Next(list_All.Count);
        GearPiece[] row = [.. Enumerable.Range(start, Cards).Select(place => list_All[place % list_All.Count])];
        winner = row[WinningCard];
        // One more on either side hides where the strip ends.
        cards.Fill([row[^1], .. row, row[0]], static (card, piece) => card.Fill(piece));
        moveSpeed = FirstSpeed;
        moveLeft = true;
        MoveTo(0);
        SetMoving(true);
    }

    void MoveTo(float share) => strip.HorizontalPosition = position = share;

    void SetMoving(bool moves)
    {
        moving = skipMovingBtn.Active = moves;
        finishBtns.Active = stopEffect.Active = !moves;
    }

    protected override void Step()
    {
        if (!moving) return;
        var seconds = (float)App.Clock.Delta;
        moveSpeed = Math.Max(LeastSpeed, moveSpeed - Braking * seconds);
        MoveTo(position + (moveLeft ? moveSpeed : -moveSpeed) * seconds);
        if (position >= TurnsAt) moveLeft = false;
        else if (!moveLeft && position <= StopsAt)
        {
            MovingFinish();
            // The piece would be taken by a press that was to skip the rest.
            App.Input.Ignore();
        }
    }

    void MovingFinish()
    {
        MoveTo(StopsAt);
        ShowRespin();
        SetMoving(false);
    }

    /// <summary>What was turned before midnight belongs to that day.</summary>
    void BeginDay()
    {
        freeTurns = 0;
        ShowRespin();
    }

    void ShowRespin()
    {
        reGetBtn.Active = list_All.Count > 1;
        if (canFreeChange) reGetBtn.ShowVideo();
        else reGetBtn.ShowIngots(RespinIngots);
    }

    void ReGetEvent()
    {
        if (canFreeChange) ADManager.ShowRwAd("qhzb_video", VideoLimit.None, VideoReGetEvent);
        else if (GameData.StakeDiamond(RespinIngots, CostDiamondMethod.ReGetSoliderEquip, Stake.Forge)) SpinAgain();
    }

    void VideoReGetEvent()
    {
        freeTurns++;
        SpinAgain();
    }

    void SpinAgain()
    {
        list_All.Remove(winner);
        CreateList();
    }

    /// <summary>Stone, experience and tasks change in one step, so that no save has one without the others.</summary>
    void SureEvent()
    {
        Guides.Advance(GuideType.UnlockForgeGuide);
        var lastExp = winner.Owned!.Exp;
        SpendStone();
        GameData.SettleStake(Stake.Forge);
        for (; freeTurns > 0; freeTurns--) GameData.RecordFreeSwichTime();
        GameData.SoliderEquipLevelUp(winner.Key, Stone.Exp, winner.IsArms);
        App.Log.Info(winner.IsArms ? "增加每日升级士兵武器" : "增加每日升级士兵防具");
        GameData.RecordDayRewardCount(
            winner.IsArms ? nameof(PlayerInfo.DayReward_UpSoilderWeapon) : nameof(PlayerInfo.DayReward_UpSoilderBody));
        GameData.NowMissionCountAdd(NowMissionType.UpSoldierGoods);
        GameData.NowMissionCountAdd(NowMissionType.SoldierGoodsLevel);
        HandOn<UIForgeBuffSurePop>().Init(GearPiece.Of(winner.Key, winner.IsArms), lastExp);
    }

    void IGalleryScreen.FillForGallery()
    {
        HoldExample();
        Init(GearPiece.AllOwned(isArms: true).First().SoldierID);
    }

    [GalleryState]
    void Stopped()
    {
        ((IGalleryScreen)this).FillForGallery();
        MovingFinish();
    }
}
