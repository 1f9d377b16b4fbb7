/*
 * Shows one piece of equipment: its card, score, values, star skills and the fragments the player
 * holds. Open shows the pop-up and passes the piece to Init, which fills in the page from it;
 * nothing here listens for later changes. Wearing, raising a star and the forge are left to other
 * screens, and each button also hides this one, so coming back goes through Open again.
 */
using Shanmen.Game.Bars;

namespace Shanmen.Game.Heroes;

/// <summary>One piece of hero equipment with its values and the skills of its stars.</summary>
public sealed class UIHeroEquipInfoPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, useBtn;
    [Node] PriceButton starUpBtn, levelUpBtn;
    [Node] GearCard card;
    [Node] PowerPlate powerTextMesh;
    [Node] Price horCount;
    [Node] ItemList<ValueRow> attributeList;
    [Node] ItemList<StarMedal> skillParent;
    [Node] Label skillText;
    HeroEquip piece = null!;

    /// <param name="formHeroPanel">False only shows the piece: nothing can be done with it.</param>
    public static void Open(HeroEquip piece, bool formHeroPanel = true) =>
        UIManager.Instance.ShowPopUp<UIHeroEquipInfoPop>().Init(piece, formHeroPanel);

    protected override void Wake()
    {
        useBtn.Clicked += UpDownEquipEvent;
        starUpBtn.Clicked += StarUpEvent;
        levelUpBtn.Clicked += LevelUpEvent;
        // Added after the handlers above, so the next screen is opened before this one hides.
        foreach (var button in new[] { closeBtn, useBtn, starUpBtn, levelUpBtn }) button.Clicked += Hide;
    }

    void UpDownEquipEvent() => UIHeroEqListPop.Open(piece.Row.EquipType);

    void StarUpEvent() => UIManager.Instance.ShowPopUp<UIHeroEquipUpStarPop>().Init(piece);

    static void LevelUpEvent() => UIMainPanel.Instance.OpenForge();

    void Init(HeroEquip shown, bool formHeroPanel)
    {
        piece = shown;
        piece.ShowOn(card);
        powerTextMesh.Set(piece.Score);
        horCount.Set($"{GameData.PlayerInfo.Horcrux_arms}");
        ShowValues();
        // Must come before ShowSkill, which marks the medals and whose choice needs their count:
        // with 2 stars gained it picks star 3, with all gained the last, where First would
        // otherwise find nothing and throw.
        skillParent.Fill(piece.StarSkills,
            (medal, skill) => medal.Fill(skill.Star, IsGained(skill.Star), isOutOfReach: skill.Star > piece.Row.Star), tapped: ShowSkill);
        // The next star is what he may want to buy.
        ShowSkill(piece.StarSkills.First(skill => !IsGained(skill.Star) || skill.Star == skillParent.Count));
        ShowButtons(areUsable: formHeroPanel);
    }

    void ShowButtons(bool areUsable)
    {
        var knowsForge = Guides.IsFinished(GuideType.UnlockForgeGuide);
        var canRise = knowsForge && piece.Owned.Grade < piece.Row.lv;
        // Only shown when canRise is false: once the forge tutorial is finished, that means the
        // grade has reached Row.lv.
        var refusal = knowsForge ? "已满级" : "未解锁";
        starUpBtn.Text = piece.HasAllStars ? "已满星" : "升星";
        levelUpBtn.Text = canRise ? "升级" : refusal;
        useBtn.Interactable = areUsable;
        starUpBtn.Interactable = areUsable && !piece.HasAllStars;
        levelUpBtn.Interactable = areUsable && canRise;
    }

    /// <summary>Each quality shows one more value; the rows beyond say which.</summary>
    void ShowValues()
    {
        var values = piece.ValuesAt(piece.Owned.Grade);
        string[] needs = ["须绿色品质装备解锁", "须蓝色品质装备解锁", "须紫色品质装备解锁", "须橙色品质装备解锁"];
        // Need and value share an index, so skipping as many as there are values leaves the locked
        // ones: 3 values leave only the orange line.
        var locked = needs.Skip(values.Length).Select(static need => (Title: need, Icon: "Icon/lock", Text: ""));
        attributeList.Fill(values.Concat(locked), (row, value) =>
        {
            row.Name(value.Title, value.Icon);
            row.Fill(value.Text);
        });
    }

    bool IsGained(int star) => star <= piece.Owned.starLevel;

    void ShowSkill((int Star, string Text) skill)
    {
        foreach (var (index, medal) in skillParent.Index()) medal.Selected = index == skill.Star - 1;
        // Only shown for a star not yet gained. With 2 stars on a piece whose Row.Star is 3, star
        // 3 names its condition and star 4 asks for a higher piece.
        var lockText = skill.Star <= piece.Row.Star ? $"达到{skill.Star}星解锁" : "须高阶装备解锁";
        skillText.Text = IsGained(skill.Star) ? skill.Text : lockText;
        skillText.Tone = IsGained(skill.Star) ? "gain" : "label";
    }

    void IGalleryScreen.FillForGallery() => Init(HeroEquip.Of(1), formHeroPanel: true);

    [GalleryState]
    void ReadOnly() => Init(HeroEquip.Of(1), formHeroPanel: false);
}
