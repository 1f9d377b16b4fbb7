namespace Shanmen.Game.Tests;

/// <summary>A platform whose answers come when the test gives them.</summary>
sealed class SlowHost : DesktopHost, IHost
{
    public List<(int Fen, Action Succeed, Action Fail)> Asked { get; } = [];

    void IHost.Pay(int money, string tradeName, string jsonStr, Action success, Action fail) => Asked.Add((money, success, fail));
}
