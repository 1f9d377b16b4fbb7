/*
 * Fills a school to a mid-game state, then hands it the missing heroes and each row of arms,
 * helmets and skins one after another, and compares the soldiers' battle power after each gain
 * with the power just before. The state is shared: every gain stays and is the ground for the next
 * one. Drops go into a list that is checked at the end, so one run names all of them instead of
 * stopping at the first.
 */
using System.Numerics;
using Shanmen.Gallery;

namespace Shanmen.Game.Tests;

/// <summary>Every hero, every piece of gear and each of its stars makes the school stronger, also in the power that it reads.</summary>
public sealed class PowerTests
{
    static PlayerInfo Player => GameData.PlayerInfo;

    [Fact]
    public void NothingGainedLowersThePowerShown()
    {
        using var game = new TestGame();
        MidGame.Fill(Player);
        var last = Power();
        var losses = new List<string>();
        foreach (var hero in StaticData.Rows<HeroInfo>().Where(static hero => !Player.HeroListInfo.ContainsKey(hero.ID)))
        {
            GameData.UnlockNewHero(hero.ID);
            Compare(hero.Name);
        }
        foreach (var row in StaticData.Rows<SoldierArms>())
        {
            // False means that the piece isn't owned, and only then is it added as new. An owned
            // piece that already has this quality stays as it is, and equal power passes the
            // comparison.
            if (!Gain(Player.soldierWeaponList, row.ID, row.Quality, isArms: true)) GameData.GetNewSoliderWeaponEq(row, row.Quality);
            Compare($"{row.Name} {row.Quality}");
        }
        foreach (var row in StaticData.Rows<SoldierHelmet>())
        {
            if (!Gain(Player.soldierHeadList, row.ID, row.Quality, isArms: false)) GameData.GetNewSoliderHeadEq(row, row.Quality);
            Compare($"{row.Name} {row.Quality}");
        }
        foreach (var row in StaticData.Rows<SoldierSkin>())
        {
            GameData.GetNewSoliderBodyEq(row);
            Compare($"{row.Name} {row.Quality}");
        }
        Assert.Empty(losses);

        void Compare(string gained)
        {
            var now = Power();
            if (now < last) losses.Add($"{gained}: {last} → {now}");
            // Set after a loss too, so one drop is reported once and not again with each later
            // gain.
            last = now;
        }
    }

    /// <summary>Gives an owned piece the star of this row. False where there is no such piece yet.</summary>
    static bool Gain(OrderedDictionary<int, SoldierEquipInfo> owned, int row, int quality, bool isArms)
    {
        if (!owned.TryGetValue(GameData.GearKey(row), out var piece)) return false;
        // One call for one row, however far apart the two qualities are.
        if (piece.quality < quality) GameData.soliderEquipUpStar(GameData.GearKey(row), isArms);
        return true;
    }

    static BigInteger Power() => StaticData.GetSoldierBattle(Player.SoldierList.Values);
}
