using System.Security.Cryptography;
using System.Text;

namespace Shanmen.Game;

public sealed partial class GameData
{
    const string accountInfoPath = "AccountInfo";

    AccountInfo? accountInfo;

    /// <summary>The accounts on this machine.</summary>
    public static AccountInfo AccountInfo
    {
        get
        {
            if (Instance.accountInfo is null) InitAccountInfo();
            return Instance.accountInfo!;
        }
    }

    public static void InitAccountInfo()
    {
        App.Current.Log.Info("初始化帐号信息");
        var saved = SaveFiles.Instance.Read(accountInfoPath, static text => RecordReader.Read<AccountInfo>(text), out _);
        Instance.accountInfo = saved ?? new();
    }

    public static void SaveAccount() => SaveFiles.Instance.Write(accountInfoPath, Text(AccountInfo), wait: true, Instance.NoteResult);

    /// <summary>Adds an account; the name must be free.</summary>
    public static void Register(string account, string pass)
    {
        AccountInfo.AccountInfoDic.Add(account, new(account, pass));
        SaveAccount();
    }

    /// <summary>Saves the record of whoever played until now, and goes on with the account's own.</summary>
    public static void Login(string account)
    {
        if (Instance.record is not null) SaveDataImmediate(isAsync: false);
        AccountInfo.LoggedIn = account;
        SaveAccount();
        InitPlayerInfo();
    }

    /// <summary>Keeps the birthday that stands in an identity number; number and name of the person are not kept.</summary>
    public static void Certification(string id)
    {
        AccountInfo.accountInfoItem!.Birthday = AccountInfoItem.BirthdayIn(id);
        SaveAccount();
    }

    /// <summary>Notes a login, which begins a new day of play and a new month of payments.</summary>
    public static void UpdateLoginInfo(long time, int age, bool isAdult)
    {
        var account = AccountInfo.accountInfoItem!;
        account.Age = age;
        account.Adult = isAdult;
        var last = TimeUtil.NormalizeTimpstampBackDateTime(account.LoginTime);
        var now = TimeUtil.NormalizeTimpstampBackDateTime(time);
        if (last.Date != now.Date) account.PlayTime = 0;
        if ((last.Year, last.Month) != (now.Year, now.Month)) account.Money = 0;
        account.LoginTime = time;
        SaveAccount();
    }

    /// <summary>What the login tells of the player; empty texts say nothing.</summary>
    public static void SavePlayerId(string playerID, string head = "", string name = "")
    {
        var player = PlayerInfo;
        player.PlayerId = playerID;
        if (head.Length > 0) player.Head = head;
        if (name.Length > 0) player.Name = name;
        Save();
    }

    public static void ChangeName(string name) => Change(player => player.Name = name);

    /// <summary>Notes when the player first played, unless the arena is already known.</summary>
    public static void SaveFirstTime()
    {
        if (PlayerInfo.FirstPlayTime != 0 || Guides.IsFinished(GuideType.UnlockArenaGuide)) return;
        PlayerInfo.FirstPlayTime = Now;
        Save();
    }

    static string FileName(string account) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(account)).AsSpan(0, 16));

    // ---- Nothing in the game calls these.

    public static void UpdateGameTime()
    {
        App.Current.Log.Info("更新游玩时间");
        AccountInfo.accountInfoItem!.PlayTime++;
        SaveAccount();
    }

    /// <summary>Counts what the account has paid this month.</summary>
    public static void Pay(int cost)
    {
        App.Current.Log.Info("充值");
        AccountInfo.accountInfoItem!.Money += cost;
        SaveAccount();
    }
}
