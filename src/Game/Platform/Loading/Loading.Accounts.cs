namespace Shanmen.Game;

/// <summary>Local accounts, and when and how long minors may play. No step of the start asks for an account.</summary>
public sealed partial class Loading
{
    const int AdultAge = 18;

    /// <summary>Hours between which minors may play, and the seconds that they have in a day.</summary>
    const int MinorsFrom = 8, MinorsUntil = 22, MinorsSeconds = 5400;

    [Node] public UILoginPanel loginPanel;
    [Node] public UIRegisiterPaenl regisiterPanel;
    [Node] UICertificationPanel certificationPanel;
    [Node] Node cg;

    /// <summary>The main scene waits until the player's account may play.</summary>
    bool isAccountAsked;

    /// <summary>Lets nobody in but an account that may play.</summary>
    public void ShowLoginPanel()
    {
        isAccountAsked = true;
        if (GameData.AccountInfo.accountInfoItem is null) loginPanel.Active = true;
        else Check();
    }

    /// <summary>Asks a player for his birthday, once.</summary>
    public void Check()
    {
        if (GameData.AccountInfo.accountInfoItem!.Birthday is not null) Next();
        else
        {
            App.Log.Info("还没实名验证");
            certificationPanel.Active = true;
        }
    }

    public void Next(float time) => App.Timers.AddTimeTask(Next, time, owner: this);

    public void Next()
    {
        App.Log.Info("已经实名验证");
        var account = GameData.AccountInfo.accountInfoItem!;
        var now = TimeUtil.GetTimeStamp();
        var today = TimeUtil.NormalizeTimpstampBackDateTime(now);
        var age = GetAge(account.Birthday!.Value, DateOnly.FromDateTime(today));
        GameData.UpdateLoginInfo(now, age, IsAdult(age));
        App.Log.Info($"{age}");
        App.Log.Info(IsAdult(age) ? "已经成年" : "未成年");
        if (IsAdult(age)) Enter();
        else if (today.Hour is < MinorsFrom or >= MinorsUntil) Hint(UIHintPanel.hintStr3, NoJump, Align.Left | Align.Bottom);
        else if (account.PlayTime >= MinorsSeconds) Hint(UIHintPanel.hintStr2, NoJump, Align.Left | Align.Bottom);
        else Hint(UIHintPanel.hintStr1, Enter, Align.Left | Align.Bottom);
    }

    public static int GetAge(DateOnly birthday, DateOnly today)
    {
        var isBeforeBirthday = (today.Month, today.Day).CompareTo((birthday.Month, birthday.Day)) < 0;
        return Math.Max(0, today.Year - birthday.Year - (isBeforeBirthday ? 1 : 0));
    }

    public static bool IsAdult(int age) => age >= AdultAge;

    /// <summary>Tells a minor again and again that he may not play now, until he may.</summary>
    void NoJump() => App.Timers.AddTimeTask(ShowLoginPanel, 1, owner: this);

    void Enter()
    {
        isAccountAsked = false;
        Load();
        JudgeJump();
    }

    /// <summary>Shows for a moment that the identity was accepted.</summary>
    public void Hint()
    {
        cg.Active = true;
        App.Timers.AddTimeTask(CloseHint, 1, owner: this);
    }

    void CloseHint() => cg.Active = false;

    // ---- Nothing in the game calls these.

    /// <summary>The age today by an identity number; 0 where it holds no date.</summary>
    public static int GetAge(string id) =>
        AccountInfoItem.BirthdayIn(id) is { } birthday ? GetAge(birthday, DateOnly.FromDateTime(App.Clock.UtcNow.LocalDateTime)) : 0;

    public static bool IsAdult(string id) => IsAdult(GetAge(id));
}
