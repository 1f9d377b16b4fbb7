using Shanmen.Game.Battle;

namespace Shanmen.Game.Store;

/// <summary>A soldier who shows a skin, with the weapon and hat that go with it.</summary>
public sealed class SkinModel : Component
{
    [Node] SoldierAnim soldier;

    public void InitSoldier(ShopSkin offer)
    {
        soldier.Figure.Drawing = StaticData.GetInfo<OccupationInfo>(offer.DZ_id)!.PrefabName;
        SoldierManager.Instance.ChangeSkin(offer.ID, soldier);
        soldier.Standby();
    }
}
