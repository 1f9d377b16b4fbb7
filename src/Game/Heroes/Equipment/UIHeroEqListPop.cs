namespace Shanmen.Game.Heroes;

/// <summary>The owned pieces of one type of hero equipment, to be put on or taken off.</summary>
public sealed class UIHeroEqListPop : UIBase, IGalleryScreen
{
    /// <summary>With room for one piece, and what a second one adds; more scroll.</summary>
    const float OneHeight = 370, AnotherHeight = 264;

    [Node] Button closeBtn;
    [Node] Node body;
    [Node] ItemList<UIEqListItem> listParent;

    public static void Open(int eqType) => UIManager.Instance.ShowPopUp<UIHeroEqListPop>().ShowList(eqType);

    protected override void Wake() => closeBtn.Clicked += Hide;

    void ShowList(int eqType)
    {
        listParent.Fill(HeroEquip.OfType(eqType), (item, piece) => item.Fill(piece, () => EnterEquip(piece)), tapped: OpenInfoEvent);
        body.Size = body.Size with { Y = listParent.Count > 1 ? OneHeight + AnotherHeight : OneHeight };
    }

    void EnterEquip(HeroEquip piece)
    {
        GameData.UseEquip(piece.Row.EquipType, piece.IsWorn ? 0 : piece.Row.ID);
        ShowList(piece.Row.EquipType);
        EventSystem.Broadcast(Const.Event_ChangeEquip);
    }

    void OpenInfoEvent(HeroEquip piece)
    {
        UIHeroEquipInfoPop.Open(piece);
        Hide();
    }

    void IGalleryScreen.FillForGallery()
    {
        GameData.GetNewEquip(7, 1, default);
        GameData.GetNewEquip(13, 3, default);
        EnterEquip(HeroEquip.Of(7));
    }

    [GalleryState]
    void OnePiece() => ShowList(3);
}

/// <summary>A piece in the list; an arrow compares its score with that of the worn one.</summary>
public sealed class UIEqListItem : Button
{
    [Node] GearCard card;
    [Node] Label score, wearText;
    [Node] Node Arr, Loaded;
    [Node] Button wearBtn;

    public void Fill(HeroEquip piece, Action wear)
    {
        var lead = piece.Score - (HeroEquip.Worn(piece.Row.EquipType)?.Score ?? 0);
        piece.ShowOn(card);
        score.Text = $"评分 {piece.Score}";
        Arr.Active = lead != 0;
        Arr.Grey = lead < 0;
        Arr.Rotation = lead < 0 ? 180 : 0;
        Loaded.Active = piece.IsWorn;
        wearText.Text = piece.IsWorn ? "卸下" : "装备";
        wearBtn.OnClick = wear;
    }
}
