/*
 * Lists the odds of both kinds of lot and a card for each hero, highest rarity first. Wake builds
 * all this from the static tables, and Refresh redraws the cards. A tapped card calls Refresh
 * through its callback, which clears the earlier selection, and then selects itself. Its info
 * button opens the hero and closes this screen.
 */
using Shanmen.Game.Heroes;

namespace Shanmen.Game.Store;

/// <summary>The chances of the two lots, and all heroes by rarity.</summary>
public sealed class UIHeroDrawTipsPop : UIBase
{
    [Node] Button closeBtn;
    [Node] LotOdds yingxiong, haojie;
    [Node] Node heroList;
    readonly List<HeroInfoTipItem> items = [];

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        yingxiong.Fill(GetHeroType.yingxiong, $"概率UP：当抽到SSR侠客时， UP侠客，获取概率提升至{Marked.Warning($"{HeroRolls.FeaturedPercent}%")}!");
        var minutes = HeroRolls.Row(GetHeroType.haojie).SpeedUpTime;
        haojie.Fill(GetHeroType.haojie, $"英雄签倒计时：每次抽取豪杰签，都会让英雄签加快{Marked.Warning($"{minutes}分钟")}出现!");
        foreach (var hero in StaticData.Rows<HeroInfo>().OrderByDescending(hero => hero.Rarity))
        {
            var item = Templates.Make(nameof(HeroInfoTipItem), heroList)!.Get<HeroInfoTipItem>()!;
            item.Init(hero);
            item.AddHeroBtnCallBack(Refresh);
            item.AddInfoBtnCallBack(Hide);
            items.Add(item);
        }
    }

    public override void Refresh()
    {
        foreach (var item in items) item.RefreshUI();
    }
}

/// <summary>The chances of one kind of lot, out of the row by which it is rolled.</summary>
public sealed class LotOdds : Component
{
    [Node] Label rule, sure;
    /// <summary>From SSR down.</summary>
    [Node] Label[] chances;

    public void Fill(GetHeroType type, string text)
    {
        var row = HeroRolls.Row(type);
        rule.Text = text;
        // HeroRolls grants the sure result when the count exceeds Minimum: with a Minimum of 9, at
        // a count of 10.
        sure.Text = $"累计抽签{Marked.Warning($"{row.Minimum}次")}后，下次必得SSR侠客!";
        // The percentages run from Pr_4 down to Pr_1 to match the order of the labels.
        foreach (var (label, percent) in chances.Zip([row.Pr_4, row.Pr_3, row.Pr_2, row.Pr_1])) label.Text = $"{percent}%";
    }
}

/// <summary>A hero whom a lot can bring. Tapped, he offers to be looked at.</summary>
public sealed class HeroInfoTipItem : Component
{
    [Node] HeroCard HeroBtn;
    [Node] Button InfoBtn;
    [Node] Image badge;
    HeroInfo info = null!;
    Action? HeroClickCallBack, InfoBtnClickCallBack;

    protected override void Wake()
    {
        HeroBtn.Clicked += HeroClickEvent;
        InfoBtn.Clicked += InfoEvent;
    }

    /// <summary>
    /// Must come before RefreshUI, which fills the card from info.
    /// </summary>
    public void Init(HeroInfo hero)
    {
        info = hero;
        badge.Sprite = Rarities.Badge(hero.Rarity);
    }

    public void AddHeroBtnCallBack(Action callBack) => HeroClickCallBack = callBack;

    public void AddInfoBtnCallBack(Action callBack) => InfoBtnClickCallBack = callBack;

    public void RefreshUI()
    {
        HeroBtn.Fill(info);
        HeroBtn.Selected = InfoBtn.Active = false;
    }

    void HeroClickEvent()
    {
        // Runs before the selection, because the callback refreshes all cards, this one included,
        // and would clear it again.
        HeroClickCallBack?.Invoke();
        HeroBtn.Selected = InfoBtn.Active = true;
    }

    void InfoEvent()
    {
        // Until that tutorial is finished, a tap brings a message and the screen stays open.
        if (!Guides.IsFinished(GuideType.UnlockTrickGuide))
        {
            UIStoreTipsPop.Say("侠客功能未解锁");
            return;
        }
        HeroLinks.Show(info.ID);
        InfoBtnClickCallBack?.Invoke();
    }
}
