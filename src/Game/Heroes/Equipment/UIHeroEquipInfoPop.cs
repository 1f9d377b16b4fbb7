using Shanmen.Game.Bars;
using Shanmen.Game.Tutorial;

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
    [Node] ItemList<StarSkillRow> skillParent;
    HeroEquip piece = null!;

    public static void Open(HeroEquip piece) => UIManager.Instance.ShowPopUp<UIHeroEquipInfoPop>().Init(piece);

    protected override void Wake()
    {
        useBtn.Clicked += () => UIHeroEqListPop.Open(piece.Row.EquipType);
        starUpBtn.Clicked += () => UIManager.Instance.ShowPopUp<UIHeroEquipUpStarPop>().Init(piece);
        levelUpBtn.Clicked += () => UIMainPanel.Instance.OpenForge();
        foreach (var button in new[] { closeBtn, useBtn, starUpBtn, levelUpBtn }) button.Clicked += Hide;
    }

    void Init(HeroEquip shown)
    {
        piece = shown;
        piece.ShowOn(card);
        powerTextMesh.Set(piece.Score);
        horCount.Set($"{GameData.PlayerInfo.Horcrux_arms}");
        ShowValues();
        skillParent.Fill(piece.StarSkills, ShowSkill);

        var knowsForge = GuideManager.IsFinishGuide(GuideType.UnlockForgeGuide);
        starUpBtn.Text = piece.HasAllStars ? "已满星" : "升星";
        starUpBtn.Interactable = !piece.HasAllStars;
        levelUpBtn.Interactable = knowsForge && piece.Owned.Grade < piece.Row.lv;
        levelUpBtn.Text = levelUpBtn.Interactable ? "升级" : knowsForge ? "已满级" : "未解锁";
    }

    /// <summary>Each quality shows one more value; the rows beyond say which.</summary>
    void ShowValues()
    {
        var values = piece.ValuesAt(piece.Owned.Grade);
        string[] colours = ["绿", "蓝", "紫", "橙"];
        var locked = colours.Skip(values.Length).Select(static colour => (Title: $"须{colour}色品质装备解锁", Icon: "Icon/lock", Text: ""));
        attributeList.Fill(values.Concat(locked), (row, value) =>
        {
            row.Name(value.Title, value.Icon);
            row.Fill(value.Text);
        });
    }

    void ShowSkill(StarSkillRow row, (int Star, string Text) skill)
    {
        var isGained = skill.Star <= piece.Owned.starLevel;
        row.Fill(skill.Star, isGained ? skill.Text : skill.Star <= piece.Row.Star ? $"达到{skill.Star}星解锁" : "须高阶装备解锁", isGained);
    }

    void IGalleryScreen.FillForGallery() => Init(HeroEquip.Of(1));
}
