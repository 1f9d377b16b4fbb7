using Shanmen.Game.Store;

namespace Shanmen.Game.Arena;

/// <summary>The player's own card. An empty place on it leads to where heroes are drawn.</summary>
public sealed class ArenaOwnCard : ArenaCard
{
    protected override void Wake() => threat.Clicked += ChangeArray;

    public void Init(ArenaInfo player)
    {
        var lineUp = LineUps.GetArenaBattleData();
        UpdateHeroListAndBattle(player, lineUp);
        foreach (var (place, slot) in heroItem.Index())
            slot.OnClick = place < lineUp.heroInfoItems.Count ? null : UIStorePanel.LeadToHeroDraws;
    }
}
