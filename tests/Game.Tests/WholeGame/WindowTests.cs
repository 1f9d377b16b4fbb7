using System.Diagnostics;
using System.Numerics;
using System.Text.Json;

namespace Shanmen.Game.Tests;

/// <summary>The built program in its real window, on a virtual screen, played with the mouse.</summary>
public sealed class WindowTests : TestsOnDisk
{
    /// <summary>It gives up before the watchdog does, which would leave game and screen running.</summary>
    static readonly TimeSpan Patience = WatchdogAttribute.Limit * 0.8;

    /// <summary>On a busy machine the game's own server may answer too late. The game logs that, and asks again.</summary>
    static readonly string[] signsOfASlowMachine = ["no answer within", "获取时间失败"];

    string display = "";

    [Fact]
    public void ANewPlayerBeatsTheFirstBossWithTheMouse()
    {
        var targets = WhereTheFirstFightIsClicked();
        OnAScreen(game => Play(game, targets));
    }

    /// <summary>A second double click on its icon, for instance.</summary>
    [Fact]
    public void ASecondGameSaysInItsWindowThatTheFirstIsRunning() => OnAScreen(first =>
    {
        WindowOf(first);
        using var second = Start(Path.Combine(AppContext.BaseDirectory, "Shanmen.Game"), "--save", folder);
        try
        {
            // The button below the sentence; the first press may come before the page.
            for (var window = WindowOf(second); !second.WaitForExit(300);)
                Mouse([.. Clicks(window, new Vector2(0.5f, 0.606f), times: 1)]);
            Assert.Equal(1, second.ExitCode);
            Assert.Contains("已经在运行", second.StandardError.ReadToEnd());
        }
        finally { second.Kill(); }
    });

    void OnAScreen(Action<Process> test)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "The virtual screen is one of X11.");
        // Without -noreset the screen starts anew whenever xdotool leaves it, and turns away a game that comes just then.
        using var screen = Start("Xvfb", "-displayfd", "1", "-screen", "0", "1366x768x24", "-nolisten", "tcp", "-noreset");
        try
        {
            display = ":" + screen.StandardOutput.ReadLine();
            using var game = Start(Path.Combine(AppContext.BaseDirectory, "Shanmen.Game"), "--save", folder);
            try { test(game); }
            finally
            {
                game.Kill();
                game.WaitForExit();
            }
        }
        finally { screen.Kill(); }
    }

    void Play(Process game, (Vector2 Field, Vector2 CallBoss) targets)
    {
        var errors = game.StandardError.ReadToEndAsync();
        var watch = Stopwatch.StartNew();
        while (SavedLevel() < 2)
        {
            if (game.HasExited) Assert.Fail("The game has ended: " + errors.Result);
            Assert.True(watch.Elapsed < Patience, "The first boss wasn't beaten in time.");
            // Many clicks with one start of the tool: the boss's time runs on while a slow machine starts programs.
            var window = WindowOf(game);
            Mouse([.. Clicks(window, targets.CallBoss, times: 1), .. Clicks(window, targets.Field, times: 60)]);
        }
        // Asked politely, it saves and ends by itself.
        Start("bash", "-c", $"kill -TERM {game.Id}").WaitForExit();
        Assert.True(game.WaitForExit(WatchdogAttribute.Limit * 0.1), "The game doesn't end.");
        Assert.Equal(0, game.ExitCode);
        Assert.DoesNotContain(errors.Result.Split('\n'), static line => line.StartsWith('!') && !signsOfASlowMachine.Any(line.Contains));
    }

    /// <summary>The field and the button that calls the boss, as shares of the page from its top left corner.</summary>
    static (Vector2 Field, Vector2 CallBoss) WhereTheFirstFightIsClicked()
    {
        using var game = new TestGame();
        game.Run(2);
        var page = UIGamePanel.Instance;
        return (ShareOf(page.clickHarmBtn), ShareOf(page.attackBoss.ChallengeBtn));

        static Vector2 ShareOf(Button button) =>
            new Vector2(0.5f) + GuideView.MiddleOf(button.Node) * new Vector2(1, -1) / SceneTree.PageSize;
    }

    string WindowOf(Process game)
    {
        var window = "";
        Assert.True(SpinWait.SpinUntil(() =>
        {
            window = Mouse("search", "--onlyvisible", "--pid", $"{game.Id}").Trim();
            return window.Length > 0 || game.HasExited;
        }, Patience));
        return window;
    }

    string[] Clicks(string window, Vector2 share, int times)
    {
        var geometry = Mouse("getwindowgeometry", "--shell", window).Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(static line => line.Split('=')).ToDictionary(static pair => pair[0], static pair => int.Parse(pair[1]));
        return geometry.Count == 0 ? [] :
        [
            "mousemove", "--window", window, $"{(int)(share.X * geometry["WIDTH"])}", $"{(int)(share.Y * geometry["HEIGHT"])}",
            "click", "--repeat", $"{times}", "--delay", "60", "1",
        ];
    }

    int SavedLevel()
    {
        try
        {
            var save = Path.Combine(folder, "PersistentInfo.json");
            using var file = new FileStream(save, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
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
