using Shanmen.Game.Store;

namespace Shanmen.Game.Battle;

/// <summary>Lets kills pay a multiple for a while. The multiple climbs with the boosts of the day.</summary>
public sealed class UIGoldSpeedUpPanel : UIBase, IGalleryScreen
{
    /// <summary>The multiple of the first boosts of a day; each step of the ladder adds one.</summary>
    const int FirstMultiple = 2;

    /// <summary>After this many boosts of a day they last longer.</summary>
    const int ShortBoosts = 5;
    const int ShortSeconds = 300, LongSeconds = 600;

    /// <summary>Seconds that fill the bar: a whole day's boosts, and a little room.</summary>
    const float FullBar = 8400;

    const float SlideSeconds = 0.25f, CountSeconds = 0.5f;

    static readonly Color Brown = new(139, 98, 27);

    [Node] Node frame, currentX, residueBg;
    [Node] PriceButton speedUpBtn, yuanBaoBtn;
    [Node] Button closeBtn, succeed;
    [Node] UIResidueItem[] residueText;
    [Node] Label[] multiplesGroup;
    [Node] Label timeText, multiplesText, resetText, efficiency;
    [Node] Bar progress;

    /// <summary>The multiple that the next boost brings.</summary>
    int oldX;

    /// <summary>How many boosts of a day each step has.</summary>
    static ReadOnlySpan<int> Steps => [2, 3, 4, 5];

    static PlayerInfo Player => GameData.PlayerInfo;

    static bool InTutorial => Guides.Runs(GuideType.NewSoldierGuide);

    static bool IsFirst => Player.Achi_UseGoldSpeedUp == 0;

    static VideoLimit Limit => new(static () => !GameData.HasGoldBoostLeft, "当日加速次数到达上限");

    static int Seconds => GameData.GoldBoosts.Value < ShortBoosts ? ShortSeconds : LongSeconds;

    protected override void Wake()
    {
        speedUpBtn.Clicked += () => SpeedUp(isAD: true);
        yuanBaoBtn.Clicked += YuanBaoSpeedUp;
        closeBtn.Clicked += Hide;
        succeed.Clicked += Hide;
        timeText.CountDown(static () => Player.GetGoldDoubleTime, static left => "当前剩余时间" + TimeUtil.GetSecondClock(left),
            ended: UpdateUI, ticked: Tick);
        resetText.CountDown(static () => GameData.GoldBoostsReturnAt, static left => "加速次数重置倒计时" + TimeUtil.GetSecondClock(left));
        Listen(UpdateUI, Const.Event_NewDay);
    }

    public override void Show()
    {
        base.Show();
        succeed.Active = false;
        frame.Active = true;
        UpdateUI();
        ADManager.UMSengEvent("tq_accelerate_show");
        ADManager.ShowBanner();
    }

    public override void Hide()
    {
        base.Hide();
        ADManager.CloseBanner();
    }

    void Tick(long left)
    {
        progress.Node.KillTweens();
        if (left == 0) progress.Value = 0;
        else progress.Node.Change(progress.Value, left / FullBar, SlideSeconds, value => progress.Value = value).OnRealTime();
    }

    /// <summary>The step from which the next boost comes. One that is used up still gives a last one.</summary>
    static int Step(int taken)
    {
        var step = 0;
        var sum = Steps[0];
        while (taken > sum && step < Steps.Length - 1) sum += Steps[++step];
        return step;
    }

    void UpdateUI()
    {
        var taken = GameData.GoldBoosts.Value;
        var current = Step(taken);
        ShowLadder(taken, current);
        speedUpBtn.Text = yuanBaoBtn.Text = $"加速{Seconds / TimeUtil.Minute}分钟";
        ShowPrices(Limit.IsReached());
        var next = current + FirstMultiple;
        if (frame.Active) Point(current, next);
        oldX = next;
    }

    void ShowLadder(int taken, int current)
    {
        var upToHere = 0;
        for (var step = 0; step < Steps.Length; step++)
        {
            upToHere += Steps[step];
            var left = Math.Clamp(upToHere - taken, 0, Steps[step]);
            residueText[step].UpdateText((left > 0 ? $"{left}" : Marked.Warning(0)) + $"/{Steps[step]}");
            var label = multiplesGroup[step];
            label.Node.KillTweens();
            label.OutlineOn = step == current;
            if (step == current && frame.Active) label.ColorTo(Color.White, SlideSeconds);
            else label.Color = Brown;
        }
    }

    void Point(int step, int multiple)
    {
        foreach (var mark in (ReadOnlySpan<Node>)[currentX, residueBg])
        {
            mark.KillTweens();
            mark.MoveXTo(multiplesGroup[step].Node.X, SlideSeconds);
        }
        multiplesText.Node.KillTweens();
        multiplesText.Node.Change(oldX * 100, multiple * 100, CountSeconds, value => multiplesText.Text = $"效率提升{(int)value}%");
    }

    void ShowPrices(bool isOver)
    {
        if (isOver)
        {
            speedUpBtn.ShowFinished("已达最大次数");
            yuanBaoBtn.ShowFinished("已达最大次数");
            return;
        }
        yuanBaoBtn.ShowIngots(BoostPrice.Ingots);
        if (InTutorial) speedUpBtn.ShowFree("引导免费");
        else if (IsFirst) speedUpBtn.ShowFree("首次免费");
        else speedUpBtn.ShowVideo();
    }

    void YuanBaoSpeedUp()
    {
        if (MonthCard.GrantsPrivilege()) SpeedUp(isAD: false);
    }

    /// <summary>Takes a boost, for a video or for premium currency. The first one of all is free, and so is the tutorial's.</summary>
    public void SpeedUp(bool isAD)
    {
        var multiple = oldX;
        if (Limit.Refuses()) return;
        if (InTutorial || IsFirst) SpeedUpSuccess(multiple);
        else if (isAD) ADManager.ShowRwAd("fight_tqjs_video", Limit, () => VideoWatched(multiple));
        else if (GameData.UseDiamond(BoostPrice.Ingots, CostDiamondMethod.GoldSpeedUp)) SpeedUpSuccess(multiple);
    }

    void VideoWatched(int multiple)
    {
        SpeedUpSuccess(multiple);
        ADManager.UMSengEvent("tq_accelerate_video");
    }

    void SpeedUpSuccess(int x)
    {
        // The multiple first: whoever hears of the longer time shows both.
        GameData.SetGetGoldMultiple(x);
        GameData.AddGetGoldDoubleTime(Seconds);
        frame.Active = false;
        UpdateUI();
        efficiency.Text = $"金币获取效率提升{x * 100}%";
        succeed.Active = true;
    }

    void IGalleryScreen.FillForGallery()
    {
        Player.Achi_UseGoldSpeedUp = 9;
        Player.GameGetGoldDoubleCount = 3;
        Player.GameGetGoldDoubleTime = TimeUtil.GetTimeStamp();
        Player.GetGoldDoubleTime = TimeUtil.GetTimeStamp() + 4365;
        Show();
    }

    [GalleryState]
    void UsedUp()
    {
        Player.GameGetGoldDoubleCount = GameData.MostGoldDoubles;
        Player.GameGetGoldDoubleTime = TimeUtil.GetTimeStamp();
        Show();
    }
}

/// <summary>How many boosts a step of the ladder has left.</summary>
public sealed class UIResidueItem : GetOjbectBace
{
    [Node] Label countText;

    public void UpdateText(string count) => countText.Text = count;
}
