namespace Shanmen.Game.Battle;

/// <summary>
/// Offers one of the battle's aids. The one that is in force belongs to it too: its aura over the field, its time and its end.
/// </summary>
public sealed class UIHelpPop : UIBase, IGalleryScreen
{
    /// <summary>An aid as it is offered.</summary>
    readonly record struct Offer(string Title, string Content, string Icon, float Num, int Time, string Video, string Aura);

    const int MagicASecond = 5;
    const float ButtonFont = 38, TwoLinesFont = 26;

    /// <summary>Seconds between an aid that gives way and the next one.</summary>
    const float ChangeSeconds = 1;

    const float AuraScale = 0.7f, AuraFalls = 500, AuraSeconds = 0.25f;

    [Node] Button closeBtn, videoGetBtn;
    [Node(Id = "ribbon")] Node heading;
    [Node] Label aidName, content, replaced;
    [Node] Image picture;

    JHJJType nowBuffType;
    Handle<PooledEffect> effect;
    Handle<UIQiText> timeText;
    int timeId, timeInpowerID, takeTask;

    static LevelManager Runner => LevelManager.Instance;

    /// <summary>Aids that cost no video: the count of those taken may begin below zero.</summary>
    static int FreeTrials => Math.Max(0, -GameData.PlayerInfo.JHJJNewUser);

    static Offer Of(JHJJType type) => type switch
    {
        JHJJType.Inpower => new("内力恢复", "在30秒内，恢复150%的内力", "Icon/aid-energy", 150, 30, "fight_dove_nl_video", "qi_yellow"),
        JHJJType.attack => new("攻击力提升", "在180秒内，提升120%攻击力", "Icon/aid-attack", 120, 180, "fight_dove_gjl_video", "qi_red"),
        JHJJType.speed => new("攻击速度", "在180秒内，攻速提升20%", "Icon/aid-speed", 120, 180, "fight_dove_gs_video", "qi_purple"),
        _ => new("生命恢复", "在180秒内，每秒恢复10%血量", "Icon/aid-health", 10, 180, "肥鸽广告：错误", "qi_green"),
    };

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        videoGetBtn.Clicked += VideoGetClick;
    }

    public override void Show()
    {
        base.Show();
        SwichBuff(clickHero: false);
        ShowPrice();
    }

    void ShowPrice()
    {
        var caption = videoGetBtn.Caption;
        caption.Text = FreeTrials > 0 ? $"免费体验{FreeTrials}次\n立即获得" : "立即获得";
        caption.Font = FreeTrials > 0 ? TwoLinesFont : ButtonFont;
    }

    /// <summary>Offers inner power to a player who has too little for a stunt; the pigeon brings one of the others.</summary>
    public void SwichBuff(bool clickHero)
    {
        nowBuffType = clickHero ? JHJJType.Inpower : PigeonsAid();
        heading.Find<Label>()!.Text = clickHero ? "内力恢复" : "江湖救急";
        var offer = Of(nowBuffType);
        aidName.Text = offer.Title;
        content.Text = offer.Content;
        picture.Sprite = offer.Icon;
        replaced.Text = Runner.nowJHJJBuff is { } running ? $"会换下还在生效的“{Of((JHJJType)running.buffType).Title}”" : "";
    }

    static JHJJType PigeonsAid() => App.Random.Next(2) == 0 ? JHJJType.attack : JHJJType.speed;

    void VideoGetClick() => Take(nowBuffType);

    /// <summary>The aid in force gives way first. The new one comes even when the window is closed meanwhile.</summary>
    void Take(JHJJType type)
    {
        App.Timers.DeleteTimeTask(takeTask);
        if (Runner.nowJHJJBuff is not null)
        {
            StopAllBuff();
            takeTask = App.Timers.AddTimeTask(() => Take(type), ChangeSeconds, owner: this);
        }
        else if (FreeTrials > 0) VideoGetEvent(type);
        else ADManager.ShowRwAd(Of(type).Video, VideoLimit.None, () => VideoGetEvent(type));
    }

    void VideoGetEvent(JHJJType type)
    {
        GameData.NowMissionCountAdd(NowMissionType.JHJJ);
        GameData.JHJJNewUserAddCount();
        var offer = Of(type);
        var aid = new JHJJData { buffType = (int)type, time = offer.Time, num = offer.Num };
        if (type == JHJJType.Inpower)
            timeInpowerID = App.Timers.AddTimeTask(() => GameData.AddMagicPower(MagicASecond), 1, aid.time, owner: this);
        foreach (var soldier in SoldierManager.Instance.soldierList) LevelManager.CreateSoliderAddJHJJBuff(soldier, aid);
        timeId = App.Timers.AddTimeTask(() => End(aid), aid.time, owner: this);
        ShowEffect(offer.Aura, offer.Icon, aid.time);
        Runner.RecordBuff(aid);
        Hide();
    }

    void End(JHJJData aid)
    {
        foreach (var soldier in SoldierManager.Instance.soldierList)
            switch ((JHJJType)aid.buffType)
            {
                case JHJJType.attack: soldier.JHJJBuff_Attack = 100; break;
                case JHJJType.speed: soldier.JHJJBuff_Speed = 1; break;
                case JHJJType.hp: soldier.StopJHJJHpBuff(); break;
            }
        StopAllBuff();
    }

    /// <summary>Ends the aid that is in force. Soldiers on the field keep what they have of it.</summary>
    public void StopAllBuff()
    {
        App.Timers.DeleteTimeTask(timeId);
        App.Timers.DeleteTimeTask(timeInpowerID);
        StopEffect();
        Runner.StopBuff();
    }

    void ShowEffect(string aura, string icon, int seconds)
    {
        if (FgManager.Instance is not { } field) return;
        field.SetQiAsLastSibling();
        if (PooledEffect.Show(aura, field.qi, field.qi.WorldPosition) is { } shown)
        {
            effect = shown;
            shown.Node.Scale = new(AuraScale);
            shown.Node.Y = AuraFalls;
            shown.Node.MoveYTo(0, AuraSeconds).SetEase(Ease.InSine);
        }
        timeText = Templates.Make(Const.Prefab + Const.UI + nameof(UIQiText), field.qi)?.Get<UIQiText>();
        timeText.Value?.Count(seconds, icon);
    }

    void StopEffect()
    {
        if (effect.Value is { } aura) aura.Node.ScaleTo(0, AuraSeconds).SetEase(Ease.InBack).OnComplete(aura.Recycle);
        timeText.Value?.Node.Destroy();
        effect = default;
    }

    void IGalleryScreen.FillForGallery() => SwichBuff(clickHero: true);

    [GalleryState]
    void BroughtByPigeon() => SwichBuff(clickHero: false);

    [GalleryState]
    void AnotherInForce()
    {
        Runner.RecordBuff(new JHJJData { buffType = (int)JHJJType.speed });
        SwichBuff(clickHero: false);
        Runner.StopBuff();
    }

    [GalleryState]
    void OnTrial()
    {
        GameData.PlayerInfo.JHJJNewUser = -2;
        Show();
        GameData.PlayerInfo.JHJJNewUser = 0;
    }
}

/// <summary>Counts down beside the aura of an aid.</summary>
public sealed class UIQiText : Component
{
    [Node] Label text;
    [Node] Image icon;
    int time;

    public void Count(int seconds, string sprite)
    {
        time = seconds;
        icon.Sprite = sprite;
        Show();
        App.Timers.AddTimeTask(() =>
        {
            time--;
            Show();
        }, 1, seconds - 1, owner: this);
    }

    void Show() => text.Text = TimeUtil.GetShortClock(time);
}
