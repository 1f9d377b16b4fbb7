/*
 * Fills one side's opening plate from its ArenaPlayerData: InitUI sets the texts, pictures and
 * leader, then hands each hero and soldier to a slot that looks up its static row by id.
 */
namespace Shanmen.Game.Arena;

/// <summary>One side's plate at the opening of a duel: who he is and whom he brings.</summary>
public sealed class ArenaLoadInfo : Component
{
    [Node] Label name, level;
    [Node] Image icon;
    [Node] Photo photo;
    [Node] HeroShow leader;
    [Node] ItemList<DuelHeroSlot> heroList;
    [Node] ItemList<DuelSoldierSlot> soldierList;

    public void InitUI(ArenaPlayerData playerData)
    {
        name.Text = playerData.name;
        level.Text = "排名 " + playerData.level;
        // The first hero listed leads; an empty list gives null, which hides the leader and, if
        // the side has no sprite either, leaves the disciple's portrait as the icon.
        var first = playerData.arenaHeroDatas is [var hero, ..] ? StaticData.GetInfo<HeroInfo>(hero.id) : null;
        icon.Sprite = playerData.sprite ?? first?.Portrait() ?? Portraits.Disciple;
        photo.Load(playerData.HeadAddress);
        leader.Active = first is not null;
        if (first is not null) leader.Fill(first);
        heroList.Fill(playerData.arenaHeroDatas, static (slot, hero) => slot.Fill(hero));
        soldierList.Fill(playerData.arenaSoldierDatas, static (slot, soldier) => slot.Fill(soldier));
    }
}

public sealed class DuelHeroSlot : Component
{
    [Node] HeroFrame frame;
    [Node] Label power;

    public void Fill(ArenaHeroData hero)
    {
        // Expects a HeroInfo row for the id; level 41 reads Lv41.
        frame.Fill(StaticData.GetInfo<HeroInfo>(hero.id)!, hero.star, "Lv" + hero.level);
        power.Text = hero.power;
    }
}

public sealed class DuelSoldierSlot : Component
{
    [Node] Image icon;
    [Node] Label power;

    public void Fill(ArenaSoldierData soldier)
    {
        icon.Sprite = StaticData.GetInfo<OccupationInfo>(soldier.id)!.Portrait();
        power.Text = soldier.power;
    }
}
