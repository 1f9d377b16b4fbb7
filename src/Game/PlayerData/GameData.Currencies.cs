namespace Shanmen.Game;

public sealed partial class GameData
{
    /// <summary>An amount after a gain or a loss: never negative, and full at the largest number instead of wrapping around.</summary>
    static int Sum(int held, int gain) => (int)Math.Clamp((long)held + gain, 0, int.MaxValue);
}
