namespace Shanmen.Game;

/// <summary>Offers premium currency to a player who is short of it. Not built yet, so a message stands in.</summary>
public sealed class UIYuanbaoGetPop
{
    public static void Open(int targetNum) => UIStoreTipsPop.Say("元宝不足");
}
