using System.Collections;

namespace Shanmen.Game;

/// <summary>
/// The first scene: waits for the server's clock, logs the player in, and makes the main scene ready meanwhile.
/// That begins when it is loaded and the login is done.
/// </summary>
public sealed partial class Loading : MonoSingleton<Loading>
{
    [Node] Bar m_Slider;
    [Node] Label m_Text;
    [Node] Button confirmBtn, cancelBtn, ageBtn;
    [Node] UIHintPanel uiHintPanel;
    [Node] UINetHintPop uiNetHintPanel;
    [Node] Node page, art, ageHintPanel, weChatHint;

    SceneLoading op;
    Routine? loading;
    Component? clockListener, lossListener;
    bool isLogin, isLoad;

    protected override void Start()
    {
        clockListener = this.StartListening(Login, Const.Event_NetSucceed);
        lossListener = this.StartListening(ShowNetPanel, Const.Event_NetFill);
        confirmBtn.Clicked += Cover;
        cancelBtn.Clicked += Cancel;
        ageBtn.Clicked += OpenAge;
        Closer(ageHintPanel).Clicked += () => ageHintPanel.Active = false;
        Closer(weChatHint).Clicked += Cancel;
        // The first picture shows before the work begins.
        App.Timers.AddFrameTask(Begin, 1, owner: this);
    }

    void Begin()
    {
        ShowPage();
        // Before anything is written: a save that can't be opened ends the game.
        GameData.TryToOpenSave();
        TimeManager.Instance.Init();
        Load();
        App.Log.Info("开始加载");
        UmengUtill.Instance.ForChu();
        ADManager.UMOneSengEvent("FirstEnterLoading");
    }

    /// <summary>Shows picture, bar and button when they have been drawn; a window may not stay empty for that long.</summary>
    void ShowPage()
    {
        var app = App;
        if (app.PictureScale == 0)
        {
            MakeArt();
            page.Alpha = 1;
            return;
        }
        var scale = app.PictureScale;
        var now = app.Clock.UtcNow;
        app.InBackground(() => DrawnAhead.Draw(app.Content, scale, now, Rehearse), () =>
        {
            if (!Alive) return;
            MakeArt();
            // On real time: the page comes while the clock is lost, too.
            page.FadeTo(1, 0.3f).OnRealTime();
        });
    }

    /// <summary>Shows the loading page without loading anything.</summary>
    static void Rehearse(App other)
    {
        var scene = Layouts.Of(other.Content).Make(other.Scene, SceneManager.LoadingScene, null, active: false);
        var idle = scene.Get<Loading>()!;
        idle.On = false;
        idle.MakeArt();
        idle.page.Alpha = 1;
        scene.SetParent(other.Scene.Root);
        scene.Active = true;
    }

    void MakeArt() => Layouts.Of(App.Content).Make(App.Scene, "TitleArt", art);

    /// <summary>Begins to load the main scene, once.</summary>
    public void Load() => loading ??= Run(LoadScene());

    IEnumerator LoadScene()
    {
        var shown = 0;
        op = SceneManager.Instance.LoadSceneAsync(SceneManager.MainScene);
        // The bar follows the progress by at most a percent a frame.
        while (shown < 100)
        {
            var reached = op.Progress < SceneLoading.Ready ? (int)(op.Progress * 100) : 100;
            if (shown < reached) SetLoadingPercentage(++shown);
            yield return null;
        }
        isLoad = true;
        JudgeJump();
    }

    public void SetLoadingPercentage(int percentage)
    {
        m_Slider.Value = percentage * 0.01f;
        m_Text.Text = percentage + "%";
    }

    /// <summary>The clock has answered, or the player tries again.</summary>
    public void Login()
    {
        clockListener?.On = false;
        if (isNet) LoginOnline();
        else ADManager.Login(LoginSuccess, LoginFill);
    }

    public void RetryLogin() => Login();

    void ShowNetPanel() => uiNetHintPanel.Active = true;

    void LoginSuccess(string player_id)
    {
        KeepPlayer(player_id);
        StartJump();
    }

    void LoginFill() => Hint("登录失败，请稍后重试", RetryLogin, Align.Center);

    /// <summary>A record that already has its player keeps him.</summary>
    static void KeepPlayer(string player_id)
    {
        if (GameData.PlayerInfo.PlayerId.Length == 0) GameData.SavePlayerId(player_id);
    }

    /// <summary>The login is done; what the channel still wants to know comes next.</summary>
    void StartJump()
    {
        App.Log.Info("可以跳转");
        State.IsLoggedIn = true;
        if (isU8) U8Login();
        else QueryAntiAddictionSuccess("18");
    }

    void QueryAntiAddictionSuccess(string age)
    {
        App.Log.Info("实名验证成功" + age);
        isLogin = true;
        JudgeJump();
    }

    /// <summary>Whichever ends last, loading or login, opens the main scene.</summary>
    void JudgeJump()
    {
        if (!isLoad || !isLogin || isAccountAsked) return;
        // Before the first lesson, which would lie over it.
        if (GameData.Notice is { } notice)
        {
            Hint(notice, ReadOn, Align.Center);
            return;
        }
        lossListener?.On = false;
        GameData.SaveFirstTime();
        op.AllowActivation = true;
    }

    void ReadOn()
    {
        GameData.CloseNotice();
        JudgeJump();
    }

    /// <summary>The button in the corner of a pop.</summary>
    static Button Closer(Node pop) => pop.Seek("closeBtn")!.Get<Button>()!;

    void OpenAge()
    {
        App.Log.Info("打开防沉迷提示");
        ageHintPanel.Active = true;
    }

    /// <summary>Tells the player something; the action follows when he has closed it.</summary>
    public void Hint(string hint, Action? action, Align textAnchor) => uiHintPanel.Hint(hint, action, textAnchor);

    public void ExitGame() => App.Quit();
}
