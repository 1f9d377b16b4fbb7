using System.Text.RegularExpressions;
using Shanmen.Game.Battle;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Moments;

/// <summary>Introduces a new kind of soldiers and leads to its workshop.</summary>
public sealed class UIUnlockPanel : Announcement, IGalleryScreen
{
    const float ScrollSeconds = 0.2f;

    [Node] public Button go;
    [Node(Id = "closeBtn")] Button close;
    [Node] Figure role;
    [Node(Id = "title")] Label sdName;
    [Node] Label des;

    int plantID;
    bool isWait;

    /// <summary>A player who has already bought the workshop needn't be led there.</summary>
    protected override bool IsWaiting => isWait && !GameData.PlayerInfo.SoldierList.ContainsKey(plantID);

    protected override void Wake()
    {
        go.Clicked += GoTo;
        close.Clicked += Hide;
    }

    /// <summary>Introduces this kind, now or when the panel shows.</summary>
    public void UpdateUI(int plantID)
    {
        var kind = StaticData.GetInfo<OccupationInfo>(plantID)!;
        this.plantID = plantID;
        sdName.Text = kind.SoldierName;
        des.Text = Regex.Unescape(kind.Introduce);
        role.Drawing = kind.PrefabName;
        isWait = !Active;
        if (Active) Guide();
    }

    public override void Show()
    {
        base.Show();
        if (!isWait) return;
        isWait = false;
        Guide();
    }

    protected override void Closed() => UIFunctionNotice.OpenIfDue(Features.OfSoldiers(plantID));

    /// <summary>The first new kind brings a tutorial, which begins here and needs the workshop open.</summary>
    void Guide()
    {
        if (plantID != NewSoldierGuide.Kind || Guides.IsFinished(GuideType.NewSoldierGuide)) return;
        UIFunctionNotice.OpenIfDue(FunctionType.SoldierUnlock2);
        EventSystem.Broadcast(Const.Event_NewSoldierGuide, GuideType.NewSoldierGuide);
    }

    void GoTo()
    {
        var way = UIGamePanel.Instance.ScrollToWorkshop(plantID, ScrollSeconds);
        Errand.Begin(PlantManage.Instance!.plantItemList[plantID - 1], way);
        Hide();
    }

    void IGalleryScreen.FillForGallery() => UpdateUI(3);
}
