using Shanmen.Game.Battle;

namespace Shanmen.Gallery;

/// <summary>The workshops at work, two still locked.</summary>
sealed class GalleryPlants : Component, IGalleryScreen
{
    public void FillForGallery()
    {
        GameData.SaveNewPlayerInfo(new(TimeUtil.GetTimeStamp()));
        var player = GameData.PlayerInfo;
        player.Gold = "12345678";
        player.MaxLevel = 20;
        player.GuideTypes.Add(GuideType.StartGameGuide);
        var kinds = StaticData.GetInfoList<OccupationInfo>();
        foreach (var kind in kinds.Take(6))
        {
            GameData.UpgradePlant(kind.SoldierID);
            GameData.UpgradePlant(kind.SoldierID, 61 - 7 * kind.SoldierID);
        }
        player.SoldierList.Remove(4);
        var lines = Node.All<PlantItem>().ToArray();
        for (var i = 0; i < lines.Length; i++) lines[i].Init(kinds[i]);
        // There is no field that soldiers could step onto.
        LevelManager.Instance.isCuting = true;
        // As they look after a while, each at another moment.
        App.Step(28);
    }
}
