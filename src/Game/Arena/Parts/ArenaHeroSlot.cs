namespace Shanmen.Game.Arena;

/// <summary>A place of a line-up: a hero with level and stars, or a plus where it is empty.</summary>
public sealed class ArenaHeroSlot : Button
{
    [Node] HeroFrame heroHead;
    [Node] Label heroLv;
    [Node] Stars starList;
    [Node] Node filled, empty;

    public void Fill(HeroInfoItem? hero, string levelWord = "Lv:")
    {
        filled.Active = hero is not null;
        empty.Active = hero is null;
        if (hero is null) return;
        heroHead.Fill(StaticData.GetInfo<HeroInfo>(hero.heroID)!);
        heroLv.Text = levelWord + hero.Grade;
        starList.Count = hero.starLevel;
    }
}
