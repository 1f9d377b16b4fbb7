namespace Shanmen.Game.Store;

/// <summary>Tells a player that his premium currency doesn't reach.</summary>
public sealed class UIYuanbaoGetPop
{
    public static void Open(int targetNum) => UIStoreTipsPop.Say("元宝不足");
}
