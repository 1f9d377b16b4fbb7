namespace Shanmen.Game.Soldiers;

/// <summary>The card of a weapon or head piece on the soldier screen.</summary>
public sealed class SoldierEquipItem : Component
{
    [Node] public CardButton InfoBtn;
    [Node] GearCard card;
    [Node] Node scoreLine, source, wornMark, redPoint;
    [Node] Label score;

    public Action? Tapped { set => card.OnClick = value; }

    public void Fill(GearPiece piece, bool isChosen = false)
    {
        if (piece.IsOwned) card.Fill(piece);
        else card.ShowLocked();
        card.Selected = isChosen;
        scoreLine.Active = piece.IsOwned;
        score.Text = Tools.ToFormat(piece.Score);
        source.Active = !piece.IsOwned;
        wornMark.Active = piece.IsWorn;
        redPoint.Active = piece.IsNew;
        InfoBtn.Fill("详情", isQuiet: !piece.IsOwned, FunctionType.Shop, "关解锁商城时解锁", () => EqInfoEvent(piece));
    }

    static void EqInfoEvent(GearPiece piece)
    {
        if (!piece.IsOwned)
        {
            UIStoreTipsPop.Say("前往商城，开启宝箱可获得新装备！");
            return;
        }
        UISoldierPanel.Instance!.HideRoleEffect();
        UISoldierEquipInfoPop.Open(piece);
    }
}
