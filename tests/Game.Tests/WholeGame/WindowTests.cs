using System.Diagnostics;
using System.Numerics;
using System.Text.Json;

namespace Shanmen.Game.Tests;

/// <summary>The built program in its real window, on a virtual screen, played with the mouse.</summary>
public sealed class WindowTests : TestsOnDisk
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    string display = "";

    [Fact]
    public void ANewPlayerBeatsTheFirstBossWithTheMouse()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The virtual screen is one of X11.");
        var targets = WhereTheFirstFightIsClicked();
        using var screen = Start("Xvfb", "-displayfd", "1", "-screen", "0", "1366x768x24", "-nolisten", "tcp");
        try
        {
            display = ":" + screen.StandardOutput.ReadLine();
            using var game = Start(Path.Combine(AppContext.BaseDirectory, "Shanmen.Game"), "--save", folder);
            try { Play(game, targets); }
            finally
            {
                game.Kill();
                game.WaitForExit();
            }
        }
        finally { screen.Kill(); }
    }

    void Play(Process game, Vector2[] targets)
    {
        var errors = game.StandardError.ReadToEndAsync();
        var watch = Stopwatch.StartNew();
        while (SavedLevel() < 2)
        {
            if (game.HasExited) Assert.Fail("The game has ended: " + errors.Result);
            Assert.True(watch.Elapsed < Patience, "The first boss wasn't beaten in time.");
            if (Mouse("search", "--onlyvisible", "--pid", $"{game.Id}").Trim() is { Length: > 0 } window)
                foreach (var target in targets) Click(window, target);
            Thread.Sleep(100);
        }
        // Asked politely, it saves and ends by itself.
        Start("bash", "-c", $"kill -TERM {game.Id}").WaitForExit();
        Assert.True(game.WaitForExit(Patience));
        Assert.Equal(0, game.ExitCode);
        Assert.DoesNotContain(errors.Result.Split('\n'), static line => line.StartsWith('!'));
    }

    /// <summary>The field and the button that calls the boss, as shares of the page from its top left corner.</summary>
    static Vector2[] WhereTheFirstFightIsClicked()
    {
        using var game = new TestGame();
        game.Run(2);
        var page = UIGamePanel.Instance;
        return [.. new[] { page.clickHarmBtn, page.attackBoss.ChallengeBtn }
            .Select(static button => new Vector2(0.5f) + GuideView.MiddleOf(button.Node) * new Vector2(1, -1) / SceneTree.PageSize)];
    }

    void Click(string window, Vector2 share)
    {
        var geometry = Mouse("getwindowgeometry", "--shell", window).Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(static line => line.Split('=')).ToDictionary(static pair => pair[0], static pair => int.Parse(pair[1]));
        var at = share * new Vector2(geometry["WIDTH"], geometry["HEIGHT"]);
        Mouse("mousemove", "--window", window, $"{(int)at.X}", $"{(int)at.Y}", "click", "--repeat", "4", "--delay", "60", "1");
    }

    int SavedLevel()
    {
        try
        {
            using var file = new FileStream(Path.Combine(folder, "PersistentInfo.json"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            return JsonDocument.Parse(file).RootElement.GetProperty(nameof(PlayerInfo.MaxLevel)).GetInt32();
        }
        catch (IOException) { return 0; }
    }

    string Mouse(params string[] command)
    {
        using var tool = Start("xdotool", command);
        return tool.StandardOutput.ReadToEnd();
    }

    Process Start(string program, params string[] args) => Process.Start(new ProcessStartInfo(program, args)
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
        Environment = { ["DISPLAY"] = display, ["SDL_VIDEO_DRIVER"] = "x11", ["SDL_AUDIO_DRIVER"] = "dummy" },
    })!;
}
