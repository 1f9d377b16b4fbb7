/*
 * Fills what the player's card and a rival's card have in common: the contender's details, the
 * rank and the hero slots.
 */
namespace Shanmen.Game.Arena;

/// <summary>A player with his rank and heroes, and one button.</summary>
public abstract class ArenaCard : ContenderView
{
    [Node] public Button threat;
    [Node] protected ArenaHeroSlot[] heroItem;
    [Node] Label rank;

    protected static void ChangeArray() => UIRankChangeHero.Open();

    protected void UpdateHeroListAndBattle(ArenaInfo player, ArenaBattleData lineUp)
    {
        Show(player.name, player.fighting, lineUp, player.head_image_url);
        rank.Text = $"{player.rank}";
        // Slots beyond the end of the line-up are filled with the default value instead of raising
        // an error.
        foreach (var (place, slot) in heroItem.Index()) slot.Fill(lineUp.heroInfoItems.ElementAtOrDefault(place));
    }
}
