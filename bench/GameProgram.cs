using System.Diagnostics;

namespace Shanmen.Bench;

/// <summary>The built game as a process of its own, on a window that nobody sees.</summary>
static class GameProgram
{
    public static Process Start(params string[] arguments)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Shanmen.Game" + (OperatingSystem.IsWindows() ? ".exe" : ""));
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardError = true };
        start.Environment["SDL_VIDEO_DRIVER"] = start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        var process = Process.Start(start)!;
        // Its log is of no interest, but unread it would stop the game.
        process.BeginErrorReadLine();
        return process;
    }
}
