using Shanmen.Game.Store;

namespace Shanmen.Game.BattleScreen;

/// <summary>Holders of the month card may pay for a boost instead of watching a video.</summary>
static class BoostPrice
{
    public const int Ingots = 30;

    /// <summary>Whether the player holds the month card. If not, it is offered.</summary>
    public static bool MayPay()
    {
        if (GameData.PlayerInfo.isYuekaVIP) return true;
        UIYueKaPop.Open();
        UIStoreTipsPop.Say("此功能为月卡特权，您暂未开通月卡");
        return false;
    }
}
