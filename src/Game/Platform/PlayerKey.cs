using System.Security.Cryptography;
using System.Text;

namespace Shanmen.Game;

/// <summary>What shows a server that a player's things are asked for by his own game.</summary>
static class PlayerKey
{
    const string SecretFile = "player.key";
    const int Digits = 64;

    public static string Make() => RandomNumberGenerator.GetHexString(Digits, lowercase: true);

    /// <summary>Each server gets a key of its own from the save folder's secret, so that none can pass for the player at another.</summary>
    public static string For(Uri server, string? folder)
    {
        var secret = Encoding.UTF8.GetBytes(folder is null ? Make() : SecretIn(folder));
        return Convert.ToHexStringLower(HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(server.AbsoluteUri)));
    }

    /// <summary>
    /// Whatever the file holds is the secret, without what an editor may add or change. One that can't be read or written fails the
    /// request: another secret would be another player.
    /// </summary>
    static string SecretIn(string folder)
    {
        var file = Path.Combine(folder, SecretFile);
        if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } known) return known.ToLowerInvariant();

        var made = Make();
        Directory.CreateDirectory(folder);
        var only = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) only.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var to = new FileStream(file, only);
        to.Write(Encoding.UTF8.GetBytes(made));
        to.Flush(flushToDisk: true);
        return made;
    }
}
