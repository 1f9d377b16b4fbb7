/*
 * Creates an account in GameData from a name and a password typed twice, then returns to the login
 * panel with the new name filled in. Closing returns there too, without an account.
 */
namespace Shanmen.Game;

/// <summary>Makes a new local account.</summary>
public sealed class UIRegisiterPaenl : AccountPanel
{
    [Node(Id = "closeBtn")] Button close;
    [Node] Button register;
    [Node] InputField accounts, password, password2;

    protected override void Wake()
    {
        close.Clicked += Close;
        register.Clicked += Register;
    }

    public void Register()
    {
        if (accounts.Text.Length < ShortestName) Refuse("帐号长度最少为6位");
        else if (password.Text.Length < ShortestPassword) Refuse("密码长度最少为6位", password);
        else if (password.Text != password2.Text) Refuse("密码不一致", password, password2);
        else if (RegisterVerify(accounts.Text, password.Text)) RegisterSucced();
    }

    /// <summary>
    /// More than a check: a free name is registered at once, so the lengths and the repeated
    /// password must have passed before. A name already taken changes nothing in GameData.
    /// </summary>
    public bool RegisterVerify(string account, string password)
    {
        if (GameData.AccountInfo.AccountInfoDic.ContainsKey(account)) return Refuse("注册失败，已有当前帐号！", accounts, this.password, password2);
        GameData.Register(account, password);
        return true;
    }

    void RegisterSucced()
    {
        // The name is handed over before Clear gets the field that holds it.
        Loading.Instance!.loginPanel.SetAccount(accounts.Text);
        Clear(accounts, password, password2);
        Close();
    }

    public void Close()
    {
        Loading.Instance!.loginPanel.Active = true;
        Active = false;
    }
}
