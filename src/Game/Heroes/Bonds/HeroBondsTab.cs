namespace Shanmen.Game.Heroes;

/// <summary>The second tab: the hero among his partners, each on a pillar that rises when their bond is made.</summary>
public sealed class HeroBondsTab : Component
{
    /// <summary>From the pillar's arrival to the pop-up that tells of the bond.</summary>
    const float PauseSeconds = 0.5f;

    [Node] UIHeroDrag jibanHeroPos;
    [Node] HeroPillar nearLeft, nearRight, farLeft, farRight;
    [Node] ItemList<HeroJiBanItem> jibanDesListParent;
    [Node] Button jibanLeftBtn, jibanRightBtn, jibanUnLockHero;
    [Node] Node leftRedPoint, rightRedPoint, jibanTitle;
    [Node] Label jibanHeroName;
    [Node] Image jibanQuaityImage;
    [Node] Stars jibanStarListParent;
    [Node] Effect unLockEffect;

    /// <summary>The bond whose pillar is on its way up, until the player has been told of it.</summary>
    (JiBanList Bond, HeroPillar Pillar)? rising;

    static UIHeroPanel Panel => UIHeroPanel.Instance;

    HeroPillar[] Pillars => [nearLeft, nearRight, farLeft, farRight];

    protected override void Wake()
    {
        jibanLeftBtn.Clicked += Panel.LeftEvent;
        jibanRightBtn.Clicked += Panel.RightEvent;
        jibanUnLockHero.Clicked += UIHeroPanel.UnLockHeroEvent;
    }

    /// <inheritdoc cref="UIHeroDrag.Show"/>
    public void OpenJiBan(int step)
    {
        CompleteTween();
        var hero = Panel.Current;
        var bonds = Bonds.Of(hero);
        jibanHeroPos.Show(hero, step);
        jibanHeroName.Text = hero.Row.Name;
        jibanQuaityImage.Sprite = Rarities.Badge(hero.Row.Rarity);
        jibanStarListParent.Count = hero.Stars;
        jibanTitle.Active = hero.IsOwned;
        jibanUnLockHero.Active = !hero.IsOwned;
        unLockEffect.Active = false;
        foreach (var (place, pillar) in Pillars.Index()) pillar.Fill(bonds.ElementAtOrDefault(place));
        ShowRows();
    }

    void ShowRows()
    {
        var bonds = Bonds.Of(Panel.Current).Zip(Pillars, static (bond, pillar) => (Bond: bond, Pillar: pillar));
        jibanDesListParent.Fill(bonds, (row, one) => row.Fill(one.Bond, make: () => Make(one.Bond, one.Pillar)));
        leftRedPoint.Active = Bonds.Of(Panel.Neighbour(-1)).Any(Bonds.CanBeMade);
        rightRedPoint.Active = Bonds.Of(Panel.Neighbour(1)).Any(Bonds.CanBeMade);
    }

    void Make(JiBanList bond, HeroPillar pillar)
    {
        if (!GameData.UseDiamond(bond.Cost, CostDiamondMethod.Fetter)) return;
        CompleteTween();
        AudioManager.Play("column");
        GameData.UnLockNewJiban(bond.ID);
        ShowRows();
        rising = (bond, pillar);
        pillar.Rise();
        // The sequence goes on while the tab is hidden. The pop-up waits until the player is back on the heroes' screen.
        Node.Sequence()
            .Wait(HeroPillar.RiseSeconds).Call(() =>
            {
                Arrive(pillar);
                AudioManager.Play("gxhd");
            })
            .Wait(PauseSeconds).Call(() => Panel.LaterInFront(0, CompleteTween));
    }

    void Arrive(HeroPillar pillar)
    {
        if (!pillar.IsLowered) return;
        pillar.Arrive();
        unLockEffect.Replay();
    }

    /// <summary>Ends the rise, if there is one, and tells of its bond.</summary>
    void CompleteTween()
    {
        if (rising is not var (bond, pillar)) return;
        rising = null;
        Node.KillTweens();
        Arrive(pillar);
        UIManager.Instance.ShowPopUp<UIJibanGetPop>().Init(bond);
    }
}
