namespace Shanmen.Game.Tests;

public class PendingDrawTests
{
    [Fact]
    public void WhatAClosedGameOwedIsGivenOnceAtTheNextStart()
    {
        using var game = TestGame.Quiet();
        var player = GameData.PlayerInfo;
        GameData.UnlockNewHero(5);
        player.NormalGetHeroTenList = [5, 9, 5];
        player.NormalGetHeroTenListIndex = 1;
        GameData.GetNewSoliderWeaponEq(StaticData.GetInfo<SoldierArms>(7)!, 2);
        // A better one of the owned weapon, a worse one, and head gear that is new.
        player.LimitGetEquipTenList = [8, 6, 2];
        player.LimitGetEquipTenListAOH = [0, 0, 1];
        player.LimitGetEquipTenListQuality = [3, 1, 2];
        var heroParts = player.HeroUpStarDebris.GetValueOrDefault(5);
        var weaponParts = player.Horcrux_arms;

        PendingDraws.GiveAll();
        PendingDraws.GiveAll();
        Assert.True(player.HeroListInfo.ContainsKey(9));
        Assert.Equal(heroParts + StaticData.GetInfo<HeroInfo>(5)!.Patch_get, player.HeroUpStarDebris[5]);
        Assert.Equal(3, player.soldierWeaponList[6].quality);
        Assert.Equal(weaponParts + StaticData.GetInfo<SoldierArms>(6)!.Patch_get, player.Horcrux_arms);
        Assert.Equal(2, player.soldierHeadList[1].quality);
        Assert.Empty(player.NormalGetHeroTenList.Concat(player.LimitGetEquipTenList));
    }
}
