namespace Shanmen.Game.Battle;

/// <summary>Holders of the month card may pay for a boost instead of watching a video.</summary>
static class BoostPrice
{
    public const int Ingots = 30;
}
