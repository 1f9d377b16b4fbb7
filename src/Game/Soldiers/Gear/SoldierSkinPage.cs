using Shanmen.Game.Bars;
using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Soldiers;

/// <summary>All skins of a kind of soldier: to be put on, or to be bought with what the dungeons give.</summary>
public sealed class SoldierSkinPage : SoldierPage
{
    [Node] ItemList<SoldierBodyItem> entries;
    SkinPiece[] skins = [];

    public override void Fill(OccupationInfo kind)
    {
        skins = [.. SkinPiece.OfKind(kind.SoldierID)];
        entries.Fill(skins, (entry, skin) => entry.Fill(skin, kind, () => EqSkinUseEvent(skin)), tapped: EqEvent);
        EqEvent(skins.FirstOrDefault(static skin => skin.IsWorn, skins[0]));
        ShowBonuses(Owned(kind.SoldierID).Select(static skin => (skin.BonusIcon, skin.Row.Name, skin.BonusText)));
    }

    /// <summary>Those that give something, in the order in which they came.</summary>
    IEnumerable<SkinPiece> Owned(int soldierID)
    {
        foreach (var (key, record) in GameData.PlayerInfo.soldierBodyList)
        {
            if (record.soldierID != soldierID) continue;
            var skin = new SkinPiece(key);
            if (skin.Row.SoldierID != soldierID) App.Log.Error("弟子存档皮肤的弟子和配置的弟子ID不一致");
            else if (skin.Row.Addition_n != 0) yield return skin;
        }
    }

    void EqEvent(SkinPiece chosen)
    {
        quality.ShowQuality(chosen.Quality);
        foreach (var (entry, skin) in entries.Zip(skins)) entry.Selected = skin == chosen;
    }

    static void EqSkinUseEvent(SkinPiece skin)
    {
        if (skin.IsWorn) return;
        var screen = UISoldierPanel.Instance!;
        if (skin.IsOwned)
        {
            GameData.ChangeSoliderSkin(skin.Key, skin.Row.SoldierID);
            screen.ToggleBodyRefresh();
            return;
        }
        screen.Hide();
        UIMainPanel.Instance.OpenEctype();
        // A first visit begins the dungeons' tutorial, which the shop would cover and which leads there by itself.
        if (!Guides.IsRunning) UIEctypePanel.StoreEvent();
    }
}
