using Shanmen.Game.Tutorial;

namespace Shanmen.Game.BattleScreen;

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
    [Node] Node ad, ingotText;
    [Node] Button speedUpBtn, yuanBaoBtn, closeBtn, succeed;
    [Node] UIResidueItem[] residueText;
    [Node] Label[] multiplesGroup;
    [Node] Label timeText, multiplesText, resetText, speedUpText, speedUpText2, maxText, maxText2, efficiency;
    [Node] Bar progress;

    /// <summary>The multiple that the next boost brings.</summary>
    int oldX;
    int timeId;

    /// <summary>How many boosts of a day each step has.</summary>
    static ReadOnlySpan<int> Steps => [2, 3, 4, 5];

    static PlayerInfo Player => GameData.PlayerInfo;

    static bool IsFirst => Player.Achi_UseGoldSpeedUp == 0;

    static VideoLimit Limit => new(static () => Player.GameGetGoldDoubleCount >= GameData.MostGoldDoubles, "当日加速次数到达上限");

    static int Seconds => Player.GameGetGoldDoubleCount < ShortBoosts ? ShortSeconds : LongSeconds;

    protected override void Wake()
    {
        speedUpBtn.Clicked += () => SpeedUp(true);
        yuanBaoBtn.Clicked += YuanBaoSpeedUp;
        closeBtn.Clicked += Hide;
        succeed.Clicked += Hide;
    }

    public override void Show()
    {
        base.Show();
        App.Timers.DeleteTimeTask(timeId);
        timeId = App.Timers.AddTimeTask(UpdateTime, 1, 0, isRealtime: true, owner: this);
        succeed.Active = false;
        frame.Active = true;
        ResetGoldCount();
        UpdateTime();
        UpdateUI();
        ADManager.UMSengEvent("tq_accelerate_show");
        ADManager.ShowBanner();
    }

    public override void Hide()
    {
        base.Hide();
        App.Timers.DeleteTimeTask(timeId);
        ADManager.CloseBanner();
    }

    /// <summary>A new day begins with the first step, but not before the last day's boost has run out. True when it has begun.</summary>
    static bool ResetGoldCount()
    {
        if (GameData.IsGetGoldDouble() || Player.GameGetGoldDoubleCount == 0 || !TimeUtil.IsNewDay(Player.GameGetGoldDoubleTime)) return false;
        GameData.RecordGetGoldDoubleCount();
        return true;
    }

    void UpdateTime()
    {
        if (ResetGoldCount()) UpdateUI();
        var now = TimeUtil.GetTimeStamp();
        var left = Math.Max(0, Player.GetGoldDoubleTime - now);
        timeText.Text = "当前剩余时间" + TimeUtil.GetSecondClock(left);
        progress.Node.KillTweens();
        if (left == 0) progress.Value = 0;
        else progress.Node.Change(progress.Value, left / FullBar, SlideSeconds, value => progress.Value = value).OnRealTime();
        var today = TimeUtil.NormalizeTimpstampBackDateTime(now).TimeOfDay;
        resetText.Text = "加速次数重置倒计时" + TimeUtil.GetSecondClock(86400 - (long)today.TotalSeconds);
    }

    /// <summary>The step from which the next boost comes. One that is used up still gives a last one.</summary>
    static int Step(int taken)
    {
        var (step, sum) = (0, Steps[0]);
        while (taken > sum && step < Steps.Length - 1) sum += Steps[++step];
        return step;
    }

    void UpdateUI()
    {
        var taken = Player.GameGetGoldDoubleCount;
        var current = Step(taken);
        for (int i = 0, before = 0; i < Steps.Length; before += Steps[i++])
        {
            var left = Math.Clamp(before + Steps[i] - taken, 0, Steps[i]);
            residueText[i].UpdateText((left > 0 ? $"{left}" : "<color=#DA1F1F>0</color>") + $"/{Steps[i]}");
            var label = multiplesGroup[i];
            label.Node.KillTweens();
            label.OutlineOn = i == current;
            if (i == current && frame.Active) label.ColorTo(Color.White, SlideSeconds);
            else label.Color = Brown;
        }
        speedUpText.Text = speedUpText2.Text = $"加速{Seconds / 60}分钟";
        ShowPrices(taken >= GameData.MostGoldDoubles);

        var next = current + FirstMultiple;
        if (frame.Active) Point(current, next);
        oldX = next;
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
        var free = GuideManager.Runs(GuideType.NewSoldierGuide) ? "引导免费" : IsFirst ? "首次免费" : "";
        (maxText.Text, maxText2.Text) = (isOver ? "已达最大次数" : free, "已达最大次数");
        ad.Active = maxText.Text.Length == 0;
        ingotText.Active = !isOver;
        maxText2.Active = isOver;
        // They can still be tapped, and then say why.
        (speedUpBtn.Skin, yuanBaoBtn.Skin) = isOver ? ("Kit/button-disabled", "Kit/button-disabled") : ("Kit/button-green", "Kit/button-gold");
    }

    void YuanBaoSpeedUp()
    {
        if (BoostPrice.MayPay()) SpeedUp(false);
    }

    /// <summary>Takes a boost, for a video or for premium currency. The first one of all is free, and so is the tutorial's.</summary>
    public void SpeedUp(bool isAD)
    {
        var multiple = oldX;
        if (Limit.Refuses()) return;
        if (GuideManager.Runs(GuideType.NewSoldierGuide) || IsFirst) SpeedUpSuccess(multiple);
        else if (isAD)
            ADManager.ShowRwAd("fight_tqjs_video", Limit, () =>
            {
                SpeedUpSuccess(multiple);
                ADManager.UMSengEvent("tq_accelerate_video");
            });
        else if (GameData.UseDiamond(BoostPrice.Ingots, CostDiamondMethod.GoldSpeedUp)) SpeedUpSuccess(multiple);
    }

    void SpeedUpSuccess(int x)
    {
        // The multiple first: whoever hears of the longer time shows both.
        GameData.SetGetGoldMultiple(x);
        GameData.AddGetGoldDoubleTime(Seconds);
        frame.Active = false;
        UpdateUI();
        UpdateTime();
        efficiency.Text = $"金币获取效率提升{x * 100}%";
        succeed.Active = true;
    }

    void IGalleryScreen.FillForGallery()
    {
        (Player.Achi_UseGoldSpeedUp, Player.GameGetGoldDoubleCount) = (9, 3);
        (Player.GameGetGoldDoubleTime, Player.GetGoldDoubleTime) = (TimeUtil.GetTimeStamp(), TimeUtil.GetTimeStamp() + 4365);
        Show();
    }
}

/// <summary>How many boosts a step of the ladder has left.</summary>
public sealed class UIResidueItem : GetOjbectBace
{
    [Node] Label countText;

    public void UpdateText(string count) => countText.Text = count;
}
