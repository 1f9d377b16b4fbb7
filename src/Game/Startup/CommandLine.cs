namespace Shanmen.Game.Startup;

/// <summary>What the player, or a developer, writes behind the program's name.</summary>
static class CommandLine
{
    const string Usage = "usage: shanmen [--save DIR] [--server URL] [--developer]";

    public static int Run(string[] args)
    {
        if (Parse(args) is var (options, until)) return Play(options, until);
        Console.Error.WriteLine(Usage);
        // A game that is started there has no console to write to.
        if (OperatingSystem.IsWindows()) Refusal.Show($"启动参数有误。\n{Usage}");
        return 2;
    }

    /// <summary>None where an argument makes no sense.</summary>
    static (AppOptions Options, string? Until)? Parse(string[] args)
    {
        var options = new AppOptions { SaveFolder = DefaultFolder, LogTo = Console.Error };
        if (Environment.GetEnvironmentVariable("LANG") is { Length: > 1 } language) options = options with { Language = language[..2] };
        string? until = null;
        for (var i = 0; i < args.Length; i++)
        {
            var hasValue = i + 1 < args.Length;
            switch (args[i])
            {
                case "--save" when hasValue: options = options with { SaveFolder = args[++i] }; break;
                case "--server" when hasValue && WebAddress(args[i + 1]) is { } server:
                    options = options with { Server = server };
                    i++;
                    break;
                // For the bench: leave as soon as this scene shows.
                case "--until" when hasValue: until = args[++i]; break;
                case "--developer": options = options with { Developer = true }; break;
                default: return null;
            }
        }
        return (options, until);
    }

    /// <summary>Most people leave "http://" away.</summary>
    static string? WebAddress(string text)
    {
        if (!text.Contains("://")) text = "http://" + text;
        return Uri.TryCreate(text, UriKind.Absolute, out var url) && url.Scheme is "http" or "https" ? text : null;
    }

    /// <summary>Runs the game until its window closes, and answers the program's exit code.</summary>
    static int Play(AppOptions options, string? until)
    {
        string? refusal;
        try { refusal = Run(options, until); }
        catch (Exception failure)
            when (failure is SaveFolderException or NoWindowException or MissingFontException or DirectoryNotFoundException)
        {
            refusal = failure.Message;
        }
        catch (Exception failure) when (failure.GetBaseException() is DllNotFoundException missing)
        {
            Console.Error.WriteLine(missing.Message);
            refusal = "游戏的程序库打不开：文件不全，或者系统太旧。\n"
                + "Shanmen can't load its libraries: files are missing, or this system\n"
                + "is older than Windows 10, macOS 14, Debian 12 and Ubuntu 22.04.";
        }
        catch (Exception failure)
        {
            Refusal.Show($"游戏出了意外，只能退出：{failure.Message}");
            throw;
        }
        if (refusal is null) return 0;
        try { Console.Error.WriteLine(refusal); }
        catch (IOException) { } // The terminal has been closed.
        Refusal.Show(refusal);
        return 1;
    }

    /// <summary>Answers why the game had to end, where the player didn't end it.</summary>
    static string? Run(AppOptions options, string? until)
    {
        using var folder = SaveFolderLock.Take(options.SaveFolder!);
        var content = GameStart.LoadContent();
        // Done by the time that the window stands and the first picture and the record are asked for.
        System.Threading.Tasks.Task.Run(() => Layouts.Of(content).Get(GameStart.Loading));
        System.Threading.Tasks.Task.Run(() => RecordReader.WarmUp(content));
        using var window = new Window(Product.Name, Product.SystemName, Path.Combine(options.SaveFolder!, "window.json"));
        using var app = GameStart.Start(content, options);
        ShowIcon(window, app.Content);
        // The menu starts the player's own school, so one that is only tried out stays out of it.
        if (window.IsWayland && options.SaveFolder == DefaultFolder) MenuEntry.Write(content);
        if (until is not null) LeaveWhenShown(app, until);
        // Sound waits until something shows.
        app.Timers.AddFrameTask(app.Service<SoundPlayer>().Open, 2);
        window.Run(app);
        return app.Failure;
    }

    /// <summary>Writes the scene's name once its first picture is drawn, because saving and leaving take their own time.</summary>
    static void LeaveWhenShown(App app, string scene)
    {
        var isDrawn = false;
        app.Timers.AddFrameTask(() =>
        {
            if (isDrawn)
            {
                Console.WriteLine(scene);
                app.Quit();
            }
            isDrawn = SceneManager.Instance.CurrentName == scene;
        }, 1, count: 0);
    }

    /// <summary>Drawn in the background: the first drawing of a process takes its time.</summary>
    static void ShowIcon(Window window, Content content)
    {
        const int Size = 64;
        var app = App.Current;
        System.Threading.Tasks.Task.Run(() =>
        {
            var sprites = Sprites.Of(content);
            if (sprites.Find("Title/icon") is not { } icon) return;
            var image = sprites.Image(icon, Size, Size, 1);
            app.Post(() => window.SetIcon(image));
        });
    }

    static string DefaultFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        Product.SystemName);
}
