namespace Shanmen.Engine;

/// <summary>The game can't run on its save folder. The message is a sentence for the player.</summary>
public sealed class SaveFolderException(string message) : Exception(message);

/// <summary>
/// Keeps a second game off a save folder, where the two would undo each other. The system lets go of it however the process ends.
/// </summary>
public static class SaveFolderLock
{
    /// <summary>How Linux, macOS and Windows say that somebody else holds the file.</summary>
    const int HeldOnLinux = 11, HeldOnMac = 35, HeldOnWindows = unchecked((int)0x80070020);

    /// <summary>
    /// Makes the folder and holds it until the result is disposed. One that takes no lock (full, read-only) can still be played on.
    /// </summary>
    public static IDisposable? Take(string folder)
    {
        try { Directory.CreateDirectory(folder); }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new SaveFolderException($"存档目录“{folder}”建不了，请用 --save 另选一个。");
        }
        try { return new FileStream(Path.Combine(folder, "running.lock"), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None); }
        catch (IOException held) when (held.HResult is HeldOnLinux or HeldOnMac or HeldOnWindows)
        {
            throw new SaveFolderException("游戏已经在运行，请回到它的窗口。");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) { return null; }
    }
}
