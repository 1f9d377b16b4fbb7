/*
 * Builds the shown form of a side in two passes: soldiers first, since each hero's shown power is
 * worked out from the sum of their battle powers, then heroes. Soldiers, powers and skins are
 * parallel lists joined by index.
 */
using System.Numerics;

namespace Shanmen.Game.Arena;

/// <summary>Turns a line-up into what the duel shows of it.</summary>
public static class DuelSides
{
    public static ArenaPlayerData GetArenaPlayerData(ArenaInfo player, ArenaBattleData lineUp)
    {
        var side = new ArenaPlayerData(player.name, player.rank, LineUps.Portrait(lineUp)) { HeadAddress = player.head_image_url };
        var ofSoldiers = BigInteger.Zero;
        foreach (var (place, soldier) in lineUp.soldierInfo.Index())
        {
            // Throws unless a number stands at this index; LineUps.Read keeps a soldier only
            // together with such a text.
            var power = BigInteger.Parse(lineUp.soldierBattle[place]);
            side.AddSoldier(new(soldier.ID, power, Tools.ToFormat(power), lineUp.soldierSkinInfo.ElementAtOrDefault(place)));
            ofSoldiers += power;
        }

        // Without the soldiers' bonus: the duel adds that as the lanes are won.
        var attacks = DuelDecision.GetHeroAttack(lineUp, 0);
        foreach (var (place, hero) in lineUp.heroInfoItems.Index())
        {
            var power = Tools.ToFormat(StaticData.GetHeroBattle(ofSoldiers, hero.heroID, hero.Grade, hero.starLevel));
            // An attack of 50 gives 200 health, by the factor that DuelDecision uses too.
            var health = DuelDecision.HealthPerAttack * attacks[place];
            side.AddHero(new(hero.heroID, attacks[place], health, place + 1, hero.starLevel, power, hero.Grade));
        }
        return side;
    }
}
