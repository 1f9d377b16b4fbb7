using Shanmen.Game.Bars;

namespace Shanmen.Game.Soldiers;

/// <summary>An owned weapon or head piece with its values and skills: to be worn, given a star, or taken to the forge.</summary>
public sealed class UISoldierEquipInfoPop : UIBase, IGalleryScreen
{
    /// <summary>The first star brings no skill.</summary>
    const int FirstSkillStar = 2;

    [Node] public Button closeBtn, starUpBtn;
    [Node] public Node starUpGuideView;
    [Node] Button levelUpBtn, useBtn;
    [Node] FragmentCounter[] counters;
    [Node] GearCard card;
    [Node] ValueRow[] values;
    [Node] ItemList<StarSkillRow> skillParent;

    GearPiece piece;

    public static void Open(GearPiece piece) => UIManager.Instance.ShowPopUp<UISoldierEquipInfoPop>().Init(piece);

    protected override void Wake()
    {
        closeBtn.Clicked += CloseEvent;
        useBtn.Clicked += UpDownEquipEvent;
        starUpBtn.Clicked += StarUpEvent;
        levelUpBtn.Clicked += LevelUpEvent;
    }

    void Init(GearPiece shown)
    {
        piece = shown;
        piece.MarkSeen();
        foreach (var counter in counters) counter.Refresh();
        card.Fill(piece);
        foreach (var (row, value) in values.Zip(piece.Values))
        {
            row.Name(value.Title, value.Icon);
            row.Fill(value.Text);
        }
        skillParent.Fill(Enumerable.Range(FirstSkillStar, Qualities.Highest - FirstSkillStar + 1), (row, stars) => row.Fill(piece, stars));

        ShowButtons();
    }

    void ShowButtons()
    {
        var knowsForge = Guides.IsFinished(GuideType.UnlockForgeGuide);
        var canRise = knowsForge && piece.Level < GameData.HighestGearLevel(Qualities.Highest);
        Offer(useBtn, !piece.IsWorn, "穿戴", "穿戴中");
        Offer(starUpBtn, !piece.HasAllStars, "升星", "已满星");
        Offer(levelUpBtn, canRise, "前往升级", knowsForge ? "已满级" : "未解锁");
    }

    static void Offer(Button button, bool isPossible, string offer, string refusal)
    {
        button.Interactable = isPossible;
        button.Caption.Text = isPossible ? offer : refusal;
    }

    void UpDownEquipEvent()
    {
        GameData.ChangeSoliderEquip(piece.Key, piece.SoldierID, piece.IsArms);
        CloseEvent();
    }

    void CloseEvent()
    {
        if (piece.IsArms) UISoldierPanel.Instance?.ToggleWeaponRefresh();
        else UISoldierPanel.Instance?.ToggleHeadRefresh();
        Hide();
    }

    void StarUpEvent()
    {
        UISoldierEquipUpStarPop.Open(piece);
        Hide();
    }

    void LevelUpEvent()
    {
        UISoldierPanel.Instance?.Hide();
        UIMainPanel.Instance.OpenForge();
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(GearPiece.AllOwned(isArms: true).Last(static piece => piece.Quality == 3));

    [GalleryState]
    void WornHeadGear() => Init(GearPiece.AllOwned(isArms: false).First());
}
