/*
 * Produces a soldier with a weapon from another set and reads the parts that its figure wears. A
 * change of skin on the same figure must then bring the helmet and weapon of that skin, whatever
 * the player has chosen.
 */
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class OutfitTests
{
    [Fact]
    public void ASoldierWearsWhatThePlayerChoseAndAPreviewWhatBelongsToItsSkin()
    {
        // The same number finds a skin, its helmet and its weapon in their three tables.
        const int First = 1, Second = 6, Third = 11;
        using var game = Start();
        GameData.UpgradePlant(1);
        GameData.GetNewSoliderWeaponEq(StaticData.GetInfo<SoldierArms>(Second)!, 1);
        GameData.ChangeSoliderEquip(Second, 1, isArms: true);
        Runner.Production(1);
        var anim = SoldierManager.Instance.GetSoldier()!.anim;
        AssertWears(First, Second);

        SoldierManager.Instance.ChangeSkin(Third, anim);
        AssertWears(Third, Third);

        void AssertWears(int skin, int weapon)
        {
            Assert.Contains(StaticData.GetInfo<SoldierSkin>(skin)!.DBName, anim.Figure.Parts);
            Assert.Contains(StaticData.GetInfo<SoldierHelmet>(skin)!.DBName, anim.Figure.Parts);
            Assert.Contains(StaticData.GetInfo<SoldierArms>(weapon)!.DBName, anim.Figure.Parts);
        }
    }
}
