namespace Shanmen.Game.Store;

/// <summary>The tile of the <see cref="FiveHeroes"/>.</summary>
public sealed class UIXaiKeLiBaoItem : StoreSection
{
    [Node] HeroShow hero;
    [Node] WordArt heroName;
    [Node] Button rmbBuy, ingotBuy;
    [Node] Label CostBtnName, IngotBtnName, FakeCost, Cost, IngotCost, IngotCount, Day, ResidueCount;
    [Node] Label[] lockText;
    [Node] Node hint;

    protected override void Wake()
    {
        var row = FiveHeroes.Row;
        CostBtnName.Text = row.CostBtnName;
        IngotBtnName.Text = row.IngotBtnName;
        FakeCost.Text = $"{row.FakeCost}";
        Cost.Text = $"¥{row.Cost}";
        IngotCost.Text = $"{row.IngotCost}";
        IngotCount.Text = $"仅限{row.IngotCount}次";
        rmbBuy.Clicked += () => FiveHeroes.RMBBuy(bought: UpdateUI);
        ingotBuy.Clicked += () =>
        {
            FiveHeroes.IngotBuy();
            UpdateUI();
        };
        // The period includes its last second, midnight.
        this.Listen(UpdateBtn, Const.Event_CurrencyChange, Const.Event_LevelChange);
        Day.CountDown(static () => FiveHeroes.End + 1, left => $"剩余{(left - 1) / TimeUtil.Day + 1}天", ended: UpdateUI);
    }

    protected override void Enabled() => UpdateUI();

    public void UpdateUI()
    {
        FiveHeroes.UpdateDay();
        UpdateHero(Player.XiaKeLimitHeroID);
        var needed = FiveHeroes.Row.SSRCount;
        hint.Active = Player.XiaKeTaskCount >= needed;
        var drawn = Math.Min(Player.XiaKeTaskCount, needed);
        ResidueCount.Text = $"再抽{Marked.Warning($"{drawn}/{needed}")}次即可获得";
        UpdateBtn();
    }

    void UpdateHero(int id)
    {
        var featured = StaticData.GetInfo<HeroInfo>(id)!;
        hero.Fill(featured);
        heroName.Word = featured.ShopNameIcon;
    }

    void UpdateBtn()
    {
        ingotBuy.Finished = FiveHeroes.AreIngotBuysUsedUp;
        IngotCost.ShowPrice(ingotBuy.Finished || GameData.IsHaveDiamond(FiveHeroes.Row.IngotCost));
        foreach (var label in lockText)
        {
            label.Node.Parent!.Active = !Features.CanBeUsed(FunctionType.Hero);
            label.Text = Features.LockText(FunctionType.Hero);
        }
    }
}
