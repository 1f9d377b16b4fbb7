namespace Shanmen.Game.Heroes;

/// <summary>One bond in the list: its two heroes, what it gives, and its price or its state.</summary>
public sealed class HeroJiBanItem : Component
{
    const int LongestLine = 14;

    [Node] HeroFrame owner, partner;
    [Node] Label bondName, des;
    [Node] PriceButton makeBtn;
    [Node] Button UnlockBtn, LockBtn;

    protected override void Wake()
    {
        UnlockBtn.Clicked += () => UIStoreTipsPop.Say("羁绊已激活！");
        LockBtn.Clicked += () => UIStoreTipsPop.Say("尚未解锁，请去商城抽取侠客");
    }

    public void Fill(JiBanList bond, Action make)
    {
        Show(owner, bond.Owner());
        Show(partner, bond.Partner());
        bondName.Text = bond.Name;
        des.Text = bond.Text(LongestLine);
        UnlockBtn.Active = bond.IsMade();
        makeBtn.Active = bond.CanBeMade();
        LockBtn.Active = !UnlockBtn.Active && !makeBtn.Active;
        makeBtn.ShowIngots(bond.Cost);
        makeBtn.OnClick = make;
    }

    static void Show(HeroFrame frame, KnownHero hero)
    {
        frame.Fill(hero.Row);
        frame.Locked = !hero.IsOwned;
    }
}
