/*
 * Plays the celebration after a star has been added to the player's record. Init first lets
 * UpdateUI write the final stars, rows and skill button, then StartAnim schedules their entrances,
 * in seconds counted from that call. The order matters, because StartAnim reads which stars were
 * left active and how many rows were filled. Closing and the skill button stay blocked until the
 * timetable ends.
 */
using Shanmen.Game.Battle;
using Shanmen.Game.Store;

namespace Shanmen.Game.Heroes;

/// <summary>Celebrates a new star: the hero steps out of the dark, his stars land, then come his values and a new skill.</summary>
public sealed class UIHeroStarUpPop : UIBase, IGalleryScreen
{
    /// <summary>When each part arrives.</summary>
    const float ColourAt = 1.025f, TitleAt = 1.125f, StarsAt = 1.325f, RowsAt = 1.925f, SkillAt = 2.525f, CloseAt = 2.625f;
    const float SecondsBetweenStars = 0.15f, SecondsBetweenRows = 0.1f, ColourSeconds = 0.2f;

    [Node] public Button close;
    [Node] Button skillBtn;
    [Node] HeroShow heroPos;
    [Node] HeroBanner tagCg;
    [Node] Node title;
    [Node] Node[] starList;
    [Node] ItemList<ValueRow> rows;
    [Node] Image icon;

    /// <summary>The skill that the new star has opened, if any.</summary>
    SkillOfHero? gained;

    protected override void Wake()
    {
        close.Clicked += Hide;
        skillBtn.Clicked += ShowSkillInfo;
    }

    /// <summary>
    /// The skill can't be null on a press, since UpdateUI shows the button only when it has found
    /// one.
    /// </summary>
    void ShowSkillInfo() => UIHeroTrickInfoPop.Open(gained!);

    /// <param name="hero">Has his new star already.</param>
    public void Init(KnownHero hero)
    {
        UpdateUI(hero);
        StartAnim();
        AudioManager.Play("xk_rise");
    }

    void UpdateUI(KnownHero hero)
    {
        heroPos.Fill(hero.Row, HeroLook.Silhouette);
        tagCg.Fill(hero.Row);
        foreach (var (index, star) in starList.Index()) star.Active = index < hero.Stars;
        // The new star is already counted, so -1 stands for the state before it: with 4 stars, the
        // rows compare 3 with 4.
        rows.Fill(Changes(StarValues.Of(hero, -1), StarValues.Of(hero, 0)), (row, change) =>
        {
            row.Name(change.Title, change.Icon);
            row.Fill(change.Before, change.After);
        });

        HeroSkillGenre[] genres = [HeroSkillGenre.JueJi, HeroSkillGenre.JiNeng, HeroSkillGenre.PuGong, HeroSkillGenre.BeiDong];
        // The match is exact, so a skill that an earlier star opened isn't announced again. If two
        // skills need the same star, the first in the order of genres is taken.
        gained = genres.Select(genre => new SkillOfHero(hero, genre)).FirstOrDefault(skill => skill.OpensWith == hero.Stars);
        skillBtn.Active = gained is not null;
        if (gained is not null) icon.Sprite = gained.Icon;
    }

    static IEnumerable<(string Title, string Icon, string Before, string After)> Changes(StarValues before, StarValues after)
    {
        yield return ("等级上限", "Icon/arrow-up", $"{before.LevelCap}", $"{after.LevelCap}");
        yield return ("绝技冷却", "Icon/clock", StaticData.NumberText(before.Cooldown), StaticData.NumberText(after.Cooldown));
        foreach (var value in new[] { HeroValue.Attack, HeroValue.AttackSpeed, HeroValue.SkillSpeed, HeroValue.Prestige, HeroValue.Gold })
            yield return (value.Title, value.Icon, Tools.ToPercent(value.Of(before.Values)), Tools.ToPercent(value.Of(after.Values)));
    }

    void StartAnim()
    {
        close.Active = skillBtn.Node.Touchable = false;
        Later(ColourAt, () => heroPos.Reveal(ColourSeconds));
        title.StampAfter(TitleAt);
        tagCg.Node.PopInAfter(TitleAt);
        // Stars land one by one, each with its effect at the same moment: the third at 1.325 + 2 *
        // 0.15 = 1.625 seconds.
        foreach (var (index, star) in starList.Where(static star => star.Active).Index())
        {
            var at = StarsAt + index * SecondsBetweenStars;
            star.StampAfter(at);
            Later(at, () => PooledEffect.Show("effect_xiakeshengxing02", Node, star.WorldPosition));
        }
        // Changes yields seven rows, so the last one starts at 1.925 + 6 * 0.1 = 2.525 seconds,
        // together with the skill button.
        foreach (var (index, row) in rows.Index()) row.Node.PopInAfter(RowsAt + index * SecondsBetweenRows);
        skillBtn.Node.PopInAfter(SkillAt);
        Later(CloseAt, () => close.Active = skillBtn.Node.Touchable = true);
    }

    double IGalleryScreen.ShowSeconds => CloseAt + 0.3;

    void IGalleryScreen.FillForGallery() => Init(KnownHero.Of(1));

    [GalleryState]
    void NoNewSkill() => Init(KnownHero.Of(5));
}
