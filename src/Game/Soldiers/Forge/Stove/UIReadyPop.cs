/*
 * Shows one portrait for each kind of soldier that has a weapon in the record, and the gear of the
 * chosen kind beneath. Open lets the pop-up hold the stand before Init runs, because Init reads
 * the stone that Hold looks up. Portrait taps and both arrows end in SoldierPhotoEvent, which
 * moves the choice and redraws the details through RefreshData. AddEvent then hands stone and
 * stand to the roulette, together with the chosen soldier's ID.
 */
using Shanmen.Game.Battle;

namespace Shanmen.Game.Soldiers;

/// <summary>Lets the player choose the kind of soldier for whose gear a stone is burnt. Closing it gives the stone back.</summary>
public sealed class UIReadyPop : StovePop, IGalleryScreen
{
    [Node] public Button AddBtn;
    [Node] Button closeBtn, leftBtn, rightBtn;
    [Node] Image stoneIcon;
    [Node] Label stoneName, addExpText, soliderName, soliderLevel, canAddEquipNum;
    [Node] Section TypeTitle;
    [Node] PlantRole role;
    [Node] ScrollView scrollrect;
    [Node] ItemList<GearCard> listParent;

    ItemList<ItemFrame> photoList = null!;
    int[] nowSoldierList = [];
    int soldierIndex;

    /// <summary>False, with a message, while no soldier has a weapon.</summary>
    public static bool Open(UIForgeItem stand)
    {
        // With no weapons there would be no kinds, and the remainder in SoldierPhotoEvent would
        // divide by zero.
        if (GameData.PlayerInfo.soldierWeaponList.Count == 0)
        {
            UIStoreTipsPop.Say("还没有可强化的装备");
            return false;
        }
        var pop = UIManager.Instance.ShowPopUp<UIReadyPop>();
        pop.Hold(stand);
        pop.Init();
        return true;
    }

    protected override void Wake()
    {
        photoList = new(scrollrect.Node);
        closeBtn.Clicked += Hide;
        leftBtn.Clicked += LeftEvent;
        rightBtn.Clicked += RightEvent;
        AddBtn.Clicked += AddEvent;
    }

    void Init()
    {
        stoneIcon.Sprite = StoneSprite;
        stoneName.Text = Stone.Name;
        addExpText.Text = $"装备强度+{Stone.Exp}";
        RefreshSoliderList();
        SoldierPhotoEvent(nowSoldierList.Length - 1);
    }

    void RefreshSoliderList()
    {
        // Weapons alone decide which kinds appear, so a kind with nothing but armour is left out.
        // Several weapons of one kind give a single portrait.
        nowSoldierList = [.. GameData.PlayerInfo.soldierWeaponList.Values.Select(static weapon => weapon.soldierID).Distinct()];
        photoList.Fill(nowSoldierList.Index(), static (photo, kind) => ShowPhoto(photo, kind.Item),
            tapped: kind => SoldierPhotoEvent(kind.Index));
    }

    void LeftEvent() => SoldierPhotoEvent(soldierIndex - 1);

    void RightEvent() => SoldierPhotoEvent(soldierIndex + 1);

    /// <summary>Chooses a kind; the index wraps around at both ends.</summary>
    void SoldierPhotoEvent(int index)
    {
        // Adding the length first keeps a step left of the first kind from going negative: with 4
        // kinds, -1 becomes 3, and 4 becomes 0.
        soldierIndex = (index + nowSoldierList.Length) % nowSoldierList.Length;
        foreach (var (place, photo) in photoList.Index()) photo.Selected = place == soldierIndex;
        scrollrect.ScrollTo(photoList[soldierIndex].Node);
        RefreshData(nowSoldierList[soldierIndex]);
    }

    void RefreshData(int soldierID)
    {
        var kind = RowOf(soldierID);
        soliderName.Text = TypeTitle.Text = kind.SoldierName;
        soliderLevel.Text = LevelOf(soldierID);
        role.SetTemplate(kind.PlantName);
        role.WearOwn(soldierID);
        role.Keep(role.anim.Standby);

        listParent.Fill(GearPiece.OfKind(soldierID, isArms: true).Concat(GearPiece.OfKind(soldierID, isArms: false)), ShowPiece);
        // The list also shows pieces that are locked or can't grow, so this count can be smaller
        // than the number of cards. At 0 the button is off, because the roulette needs at least
        // one piece to draw from.
        var growing = PiecesThatGrow(soldierID).Count;
        canAddEquipNum.Text = $"可强化装备{Marked.Gain(growing)}/{listParent.Count}";
        AddBtn.Interactable = growing > 0;
    }

    static void ShowPhoto(ItemFrame photo, int soldierID)
    {
        photo.Fill(RowOf(soldierID).Portrait(), "");
        photo.Node.Child("Level/Text")!.Get<Label>()!.Text = LevelOf(soldierID);
    }

    static void ShowPiece(GearCard card, GearPiece piece)
    {
        if (piece.IsOwned) card.Fill(piece);
        else card.ShowLocked();
        var seal = card.Node.Child("MaxLv")!;
        seal.Active = piece.IsOwned && piece.Level >= piece.HighestLevel;
        seal.Find<Label>()!.Text = piece.HasAllStars ? "满级" : "待升星";
    }

    void AddEvent()
    {
        Guides.Advance(GuideType.UnlockForgeGuide);
        // HandOn moves the stand to the roulette before this pop-up hides, so Hide finds none to
        // give back. The stone stays in the record until the roulette spends it.
        HandOn<UISwichEquipPop>().Init(nowSoldierList[soldierIndex]);
    }

    static OccupationInfo RowOf(int soldierID) => StaticData.GetInfo<OccupationInfo>(soldierID)!;

    /// <summary>A box may have brought a weapon for a kind that isn't open yet.</summary>
    static string LevelOf(int soldierID) => $"Lv.{GameData.PlayerInfo.SoldierList.TryGet(soldierID)?.Grade ?? 1}";

    void IGalleryScreen.FillForGallery()
    {
        var first = GearPiece.AllOwned(isArms: true).First();
        GameData.SoliderEquipLevelUp(first.Key, int.MaxValue, first.IsArms);
        HoldExample();
        Init();
        SoldierPhotoEvent(0);
    }

    [GalleryState]
    void NothingToRaise()
    {
        // PiecesThatGrow returns a finished list, so raising a piece inside the loop doesn't
        // disturb the iteration.
        foreach (var piece in PiecesThatGrow(GearPiece.AllOwned(isArms: true).Max(static weapon => weapon.SoldierID)))
            GameData.SoliderEquipLevelUp(piece.Key, int.MaxValue, piece.IsArms);
        HoldExample();
        Init();
    }
}
