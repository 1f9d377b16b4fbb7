/*
 * Checks a name and password against the accounts in GameData and, when they match, hands over to
 * Loading.Check, which sees to the birthday and the playing time. Register swaps this panel for
 * the registration panel, which brings it back when it closes.
 */
namespace Shanmen.Game;

/// <summary>Lets a local account log in.</summary>
public sealed class UILoginPanel : AccountPanel
{
    [Node] Button login, register;
    [Node] InputField accounts, password;

    protected override void Wake()
    {
        login.Clicked += Login;
        register.Clicked += Register;
    }

    public void Login()
    {
        if (accounts.Text.Length < ShortestName) Refuse("登录失败，帐号长度最少为6位");
        else if (password.Text.Length < ShortestPassword) Refuse("登录失败，密码长度最少为6位", password);
        else if (LoginVerify(accounts.Text, password.Text)) LoginSucced();
    }

    public bool LoginVerify(string account, string password)
    {
        if (!GameData.AccountInfo.AccountInfoDic.TryGetValue(account, out var known)) return Refuse("登录失败，没有这个帐号", accounts, this.password);
        return known.IsPass(password) || Refuse("登录失败，密码错误！", this.password);
    }

    void LoginSucced()
    {
        // Has to precede Check, which reads accountInfoItem without a null test.
        GameData.Login(accounts.Text);
        Clear(password);
        Active = false;
        Loading.Instance!.Check();
    }

    public void Register()
    {
        Clear(accounts, password);
        Loading.Instance!.regisiterPanel.Active = true;
        Active = false;
    }

    /// <summary>
    /// The registration panel fills in the new name here, which leaves the password to type.
    /// </summary>
    public void SetAccount(string account) => accounts.Text = account;
}
