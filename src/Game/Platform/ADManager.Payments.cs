namespace Shanmen.Game;

// Payments.
public sealed partial class ADManager
{
    /// <summary>Asks for money, in fen. One of the two handlers answers.</summary>
    /// <param name="jsonStr">The order as the server gave it; empty for a payment without one.</param>
    public static void Pay(int money, string tradeName, string jsonStr, Action success, Action? fill = null) =>
        Platform.Pay(money, tradeName, jsonStr, success, fill ?? (static () => { }));
}
