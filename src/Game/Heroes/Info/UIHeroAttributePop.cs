/*
 * Fills a pop-up with the hero's figure and one row for each entry of HeroValue.All, taken at the
 * level and stars he has now. Init does all the filling; Wake only connects the buttons, two of
 * which close the pop-up while the other two bring up the help component, which closes itself.
 */
namespace Shanmen.Game.Heroes;

/// <summary>All values of an owned hero; they roll up when it opens.</summary>
public sealed class UIHeroAttributePop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, yesBtn, questionBtn, attrubuteTips;
    [Node] HeroValuesHelp tips;
    [Node] HeroShow figure;
    [Node] ItemList<ValueRow> rows;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
        questionBtn.Clicked += QuestionEvent;
        attrubuteTips.Clicked += QuestionEvent;
    }

    void QuestionEvent() => tips.Active = true;

    public void Init(KnownHero hero)
    {
        var values = hero.Values;
        tips.Active = false;
        figure.Fill(hero.Row);
        rows.Fill(HeroValue.All, (row, value) =>
        {
            row.Name(value.Title, value.Icon);
            row.Fill(HeroValue.Whole(0));
            // The count runs in whole percent, and the cast drops the fraction: a value of 12.7
            // ends at 12%.
            TweenTools.AddNumChangeAnim(row.Last, 0, (int)value.Of(values), endAddStr: "%");
        });
    }

    void IGalleryScreen.FillForGallery() => Init(KnownHero.Of(5));

    [GalleryState]
    void Explained()
    {
        Init(KnownHero.Of(5));
        QuestionEvent();
    }
}

/// <summary>Says what a hero's values mean, above the pop-up that lists them.</summary>
public sealed class HeroValuesHelp : Component
{
    [Node] Button closeTipsBtn, closeBtn;

    protected override void Wake()
    {
        closeTipsBtn.Clicked += () => Active = false;
        closeBtn.Clicked += () => Active = false;
    }
}
