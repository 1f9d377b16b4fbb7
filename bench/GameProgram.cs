using System.Diagnostics;

namespace Shanmen.Bench;

/// <summary>The built game as a process of its own, on a window that nobody sees.</summary>
static class GameProgram
{
    /// <summary>Settings of SDL: no display, no sound card, and room for the page at its own size.</summary>
    public static (string Name, string Value)[] Unseen =>
        [("SDL_VIDEO_DRIVER", "dummy"), ("SDL_AUDIO_DRIVER", "dummy"), ("SDL_DISPLAY_USABLE_BOUNDS", "0,0,1000,1400")];

    public static Process Start(params string[] arguments)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Shanmen.Game" + (OperatingSystem.IsWindows() ? ".exe" : ""));
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        foreach (var (name, value) in Unseen) start.Environment[name] = value;
        var process = Process.Start(start)!;
        // What it writes is of no interest, but left unread it would stop the game.
        process.BeginErrorReadLine();
        return process;
    }
}
