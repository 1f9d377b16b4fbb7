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
        // Room for the page at its own size.
        start.Environment["SDL_DISPLAY_USABLE_BOUNDS"] = "0,0,1000,1400";
        var process = Process.Start(start)!;
        // What it writes is of no interest, but left unread it would stop the game.
        process.BeginErrorReadLine();
        return process;
    }
}
