/*
 * Runs the settings panel, whose widgets are wired once in Wake and refilled from the player's
 * record on each Show. A toggle writes its choice through GameData first and then has AudioManager
 * update. The WeChat button leaves the panel: a successful login hands its code to the loading
 * scene, while a failure only raises a toast.
 */
namespace Shanmen.Game;

/// <summary>Shows who is playing and lets him switch off music and sounds.</summary>
public sealed class UISetPanel : UIBase, IGalleryScreen
{
    [Node] Label id, level, version;
    [Node(Id = "player")] Label name;
    [Node] Toggle sfx, music;
    [Node] Button closeBtn, logout, weichatBtn, joinQQGroup;
    [Node] Photo head;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        sfx.Changed += ChangeSfx;
        music.Changed += ChangeMusic;
        weichatBtn.Clicked += Login;
        joinQQGroup.Clicked += JoinQQGroup;
        logout.Clicked += Logout;
    }

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    void UpdateUI()
    {
        var player = GameData.PlayerInfo;
        // An empty name in the record is shown as 游侠; the record itself stays unchanged.
        name.Text = "名号：" + (player.Name.Length == 0 ? "游侠" : player.Name);
        id.Text = "账号：" + player.PlayerId;
        level.Text = $"等级：{GameData.Lv}";
        version.Text = "版本" + Product.Version;
        sfx.IsOn = player.IsHaveVoice;
        music.IsOn = player.IsHaveMusic;
        head.Load(player.Head);
    }

    void ChangeSfx(bool isOn)
    {
        GameData.SetSFX(isOn);
        AudioManager.Update();
    }

    void ChangeMusic(bool isOn)
    {
        GameData.SetMusic(isOn);
        AudioManager.Update();
        // Switching music on also asks for the "fight" track by name; switching it off ends with
        // the update above.
        if (isOn) AudioManager.ChangeBGM("fight");
    }

    static void JoinQQGroup() => ADManager.JoinQQ(JoinQQGroupFill);

    static void JoinQQGroupFill() => UIStoreTipsPop.Say("请检查是否下载并登录了QQ");

    /// <summary>No platform lets a player log out, so the layout hides the button.</summary>
    static void Logout() { }

    public static void Login() => ADManager.WeChatLogin(LoginSucced, LoginFill);

    static void LoginFill() => UIStoreTipsPop.Say("调用微信登录失败");

    /// <summary>The loading scene logs in with the code.</summary>
    static void LoginSucced(string code)
    {
        // Set before the scene change, because the loading scene takes the code from this static
        // field.
        Loading.weChatCode = code;
        SceneManager.Instance.BackToLoading();
    }

    void IGalleryScreen.FillForGallery()
    {
        // These calls change the current player's record, not just the labels, so UpdateUI has to
        // come after them.
        GameData.Lv = 12;
        GameData.SavePlayerId("259918", name: "云游子");
        GameData.SetMusic(false);
        UpdateUI();
    }
}
