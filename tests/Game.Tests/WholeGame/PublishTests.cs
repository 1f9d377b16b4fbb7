using System.Diagnostics;

namespace Shanmen.Game.Tests;

/// <summary>The folder that is handed to players.</summary>
public sealed class PublishTests : TestsOnDisk
{
    [Fact]
    public void ItPlaysInAnotherPlaceWithoutTheSources()
    {
        var source = Path.GetFullPath(Path.Combine(Content.FindFolder(), "..", "src", "Game"));
        var published = Path.Combine(folder, "侠 客");
        // Built apart from what the other tests run, without helpers that would stay behind, and without analysing the code once more.
        Run("dotnet", "publish", source, "-o", published, "--artifacts-path", Path.Combine(folder, "built"), "-nologo", "-v", "quiet",
            "-m:1", "-nodeReuse:false", "-p:UseSharedCompilation=false", "-p:RunAnalyzers=false", "-p:NuGetAudit=false");
        Assert.Empty(Directory.GetFiles(published, "*.pdb"));
        var game = Path.Combine(published, "Shanmen.Game");
        Assert.Contains(GameStart.Main, Run(game, "--save", Path.Combine(folder, "save"), "--until", GameStart.Main));
    }

    string Run(string program, params string[] args)
    {
        using var process = Process.Start(new ProcessStartInfo(program, args)
        {
            WorkingDirectory = folder,
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "dummy", ["SDL_AUDIO_DRIVER"] = "dummy" },
        })!;
        try
        {
            var said = process.StandardOutput.ReadToEndAsync();
            Assert.True(process.WaitForExit(WatchdogAttribute.Limit * 0.4), $"{program} doesn't end.");
            Assert.SkipWhen(process.ExitCode != 0 && said.Result.Contains("Microsoft.NETCore.App.Runtime"),
                "The .NET that the folder is to hold can't be downloaded here.");
            Assert.True(process.ExitCode == 0, said.Result);
            return said.Result;
        }
        finally { process.Kill(entireProcessTree: true); }
    }
}
