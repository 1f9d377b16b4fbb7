namespace Shanmen.Game.Tests;

/// <summary>Something that the simulator's player never does. The newcomer does it once a day.</summary>
abstract class Indulgence(Newcomer newcomer) : Visit(newcomer)
{
    int doneOnDay;

    public override bool IsDue => doneOnDay != Calendar.Day;

    /// <summary>The record shows what two days of it should bring.</summary>
    public abstract bool HasPaidOff { get; }

    public sealed override void Make()
    {
        Enjoy();
        // Not before: what a kill has cut off he does again.
        doneOnDay = Calendar.Day;
    }

    protected abstract void Enjoy();
}

/// <summary>He draws techniques and fills the empty slots with them.</summary>
sealed class TechniqueVisit(Newcomer newcomer) : Indulgence(newcomer)
{
    const string Screen = nameof(UIHeroPanel);
    const int DrawsADay = 4;

    public override bool HasPaidOff => !Player.HeroTrickListUsed.Contains(0);

    protected override void Enjoy()
    {
        Hands.Take("UIMainPanel/hero");
        Hands.Take(Screen + "/techniquesTab");
        Repeat(DrawsADay, () => Hands.Tap(Screen + "/getNewTrickBtn") && Hands.Take("UIHeroGetTrickTip/GetTrickBtn"));
        Repeat(Player.HeroTrickListUsed.Count, () => Player.HeroTrickListUsed.IndexOf(0) is >= 0 and var empty
            && Hands.Tap(Screen + "/trickListParent/SkillButton", "UIHeroTrickInfoPop/placeBtn", $"{Screen}/slot{empty + 1}"));
    }
}

/// <summary>Every empty place of the heroes' equipment gets its piece, and the first piece a star.</summary>
sealed class HeroEquipmentVisit(Newcomer newcomer) : Indulgence(newcomer)
{
    const string Screen = nameof(UIHeroPanel);

    public override bool HasPaidOff =>
        Player.HeroEquipList.Keys.All(static type => HeroEquip.Worn(type) is not null) && HeroEquip.Worn(0)!.Owned.starLevel > 0;

    protected override void Enjoy()
    {
        Hands.Take("UIMainPanel/hero");
        Hands.Take(Screen + "/techniquesTab");
        foreach (var place in Hands.All<UIHeroEquipItem>(Screen))
            if (HeroEquip.Worn(place.Get<UIHeroEquipItem>()!.EqType) is null && Hands.Tap(place.Seek("AddImage")))
                Hands.Take("UIHeroEqListPop/wearBtn");
        Hands.Tap(Screen + "/EquipInfo", "UIHeroEquipInfoPop/starUpBtn", "UIHeroEquipUpStarPop/starUpBtn");
    }
}

/// <summary>His soldiers get another weapon, another hat and another skin than those that they wear.</summary>
sealed class WardrobeVisit(Newcomer newcomer) : Indulgence(newcomer)
{
    bool hasChangedAll;

    public override bool HasPaidOff => hasChangedAll;

    protected override void Enjoy() => hasChangedAll = ChangeGear(isArms: true) & ChangeGear(isArms: false) & ChangeSkin();

    bool ChangeGear(bool isArms)
    {
        var piece = GearPiece.AllOwned(isArms).First(static piece => !piece.IsWorn && Player.SoldierList.ContainsKey(piece.SoldierID));
        return Hands.OpenDetails(piece) && Hands.Take("UISoldierEquipInfoPop/useBtn") && piece.IsWorn;
    }

    bool ChangeSkin()
    {
        var (kind, place, skin) = (from owned in Player.SoldierList.Keys
                                   from entry in SkinPiece.OfKind(owned).Index()
                                   where entry.Item is { IsOwned: true, IsWorn: false }
                                   select (owned, entry.Index, entry.Item)).First();
        return Hands.OpenSoldier(kind) && Hands.Take("UISoldierPanel/skinTab")
            && Hands.Take(Hands.All<SoldierBodyItem>(nameof(UISoldierPanel))[place].Seek("InfoBtn")) && skin.IsWorn;
    }
}

/// <summary>The super merge, which works on beside his own hands and behind the battle.</summary>
sealed class SuperMergeVisit(Newcomer newcomer) : Indulgence(newcomer)
{
    bool hasRun;

    public override bool HasPaidOff => hasRun;

    protected override void Enjoy()
    {
        Hands.Take("UIMainPanel/forge");
        Hands.Take("UIForgePanel/superAutoComBtn");
        hasRun = ForgeAutoTime.Instance!.isSuperCom;
    }
}
