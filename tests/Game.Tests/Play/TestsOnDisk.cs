namespace Shanmen.Game.Tests;

/// <summary>Tests with a folder of their own, which is gone when they end.</summary>
public abstract class TestsOnDisk : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("shanmen").FullName;

    public void Dispose() => Directory.Delete(folder, true);
}
