/*
 * Announces the outcome of a draw that is already recorded. Open brings up the pop-up, and Init
 * fills it from the technique's row and the level the player now has, so the technique must be
 * added or raised beforehand. Confirming calls OpenSkill on a running techniques tab, closes the
 * pop-up and moves the tutorial on.
 */
namespace Shanmen.Game.Heroes;

/// <summary>Shows a technique that has just been given: new, or one level higher.</summary>
public sealed class UIHeroGetTrickPanel : UIBase, IGalleryScreen
{
    const int ShownParameters = 3;

    [Node] Button sureGetBtn;
    [Node] SkillButton icon;
    [Node] Label title, trickName, des;
    [Node] ItemList<ValueRow> parameters;

    public static void Open(int id, bool isNew) => UIManager.Instance.ShowPopUp<UIHeroGetTrickPanel>().Init(id, isNew);

    protected override void Wake() => sureGetBtn.Clicked += SureGetEvent;

    public void Init(int id, bool isNew)
    {
        var row = StaticData.GetOneTrickInfo(id);
        // Already the new level: for a technique that rose from 3 to 4 this is 4, and its former
        // values are worked out with 3.
        var level = Techniques.LevelOf(id);
        var titles = row.Titles();
        var steps = row.Steps();
        // A risen technique shows what it had, beside what it gains.
        var values = isNew
            ? row.Parameters()
            : [.. row.Parameters().Zip(steps, (value, step) => StaticData.ParameterExchange(value, step.By, level - 1))];
        AudioManager.Play("gift");
        title.Text = isNew ? "获得新内功" : "内功升级";
        trickName.Text = row.Name;
        des.Text = string.Format(row.Des, [.. row.Parameters()]);
        icon.Text = $"Lv.{level}";
        icon.Fill("HeroPanel/" + row.Icon);
        // Parameters without a title are left out but keep their index, so name, value and step
        // still belong together.
        parameters.Fill(Enumerable.Range(0, ShownParameters).Where(index => titles[index] != ""), (line, index) =>
        {
            line.Name(titles[index]);
            line.Fill(values[index], isNew ? "" : "+" + steps[index].By);
        });
    }

    void SureGetEvent()
    {
        if (UIHeroPanel.Instance.techniques is { Running: true } tab) tab.OpenSkill();
        Hide();
        Techniques.TellTutorial();
    }

    void IGalleryScreen.FillForGallery()
    {
        GameData.AddOneTrickDic(5);
        Init(5, isNew: true);
    }

    [GalleryState]
    void Risen()
    {
        GameData.AddOneTrickDic(3);
        GameData.LevelUpOneTrickDic(3);
        Init(3, isNew: false);
    }
}
