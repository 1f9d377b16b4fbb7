using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json.Serialization;

namespace Shanmen.Game;

/// <summary>The accounts on this machine, by name.</summary>
public sealed class AccountInfo
{
    public Dictionary<string, AccountInfoItem> AccountInfoDic = [];
    /// <summary>The name of the account that plays.</summary>
    public string? LoggedIn;

    /// <summary>The account that plays; none before the first login.</summary>
    [JsonIgnore]
    public AccountInfoItem? accountInfoItem => LoggedIn is null ? null : AccountInfoDic.GetValueOrDefault(LoggedIn);
}

/// <summary>An account on this machine.</summary>
public sealed class AccountInfoItem
{
    const int SaltBytes = 16, HashBytes = 32, Rounds = 210_000;

    public string Account = "";
    /// <summary>Salt and hash, never the password.</summary>
    public string Pass = "";
    /// <summary>All that is kept of the identity check.</summary>
    public DateOnly? Birthday;
    /// <summary>As of the last login.</summary>
    public int Age;
    public bool Adult;
    public long LoginTime;
    /// <summary>
    /// Seconds played on the day of the last login. A new account starts high, so that only its first login opens the day.
    /// </summary>
    public int PlayTime = 10000;
    /// <summary>Paid in the month of the last login.</summary>
    public int Money;

    /// <summary>What a save is read into.</summary>
    public AccountInfoItem() { }

    /// <summary>An account to try things with can be of an age, and begin with a prepared record.</summary>
    public AccountInfoItem(string account, string pass, int age = 0, int grade = -1)
    {
        Account = account;
        var salt = RandomNumberGenerator.GetBytes(SaltBytes);
        Pass = Convert.ToBase64String([.. salt, .. Hash(pass, salt)]);
        if (age != 0) Birthday = new DateOnly(2021 - age, 1, 1);
        if (grade != -1) GameData.Save(account, PlayerInfo.CreatePlayerInfo(grade, TimeUtil.GetTimeStamp()));
    }

    /// <summary>True for the account's password.</summary>
    public bool IsPass(string entered)
    {
        var kept = Convert.FromBase64String(Pass);
        return CryptographicOperations.FixedTimeEquals(kept.AsSpan(SaltBytes), Hash(entered, kept[..SaltBytes]));
    }

    static byte[] Hash(string pass, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(pass, salt, Rounds, HashAlgorithmName.SHA512, HashBytes);

    /// <summary>The date in an identity number of 18 or 15 characters; none when there is no such day.</summary>
    public static DateOnly? BirthdayIn(string id)
    {
        var date = id.Length switch
        {
            18 => id[6..14],
            // The short form has only two digits of the year.
            15 => (string.CompareOrdinal(id, 6, "30", 0, 2) < 0 ? "20" : "19") + id[6..12],
            _ => "",
        };
        return DateOnly.TryParseExact(date, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;
    }
}
