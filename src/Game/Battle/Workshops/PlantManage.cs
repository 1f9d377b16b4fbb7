namespace Shanmen.Game.Battle;

/// <summary>The workshops, one for each kind of soldier, in the order of their table.</summary>
public sealed class PlantManage : MonoSingleton<PlantManage>
{
    [Node(Id = nameof(PlantItem))] public PlantItem[] plantItemList;

    /// <summary>The line that was last said to be in view.</summary>
    public int plantIndex = -1;

    /// <summary>After a grade he may want the next one.</summary>
    const double BuyingSeconds = 2;

    /// <summary>The player has held an upgrade button, or was told that he can.</summary>
    internal bool knowsHolding;
    /// <summary>Taps in quick succession on the button of one line.</summary>
    internal int quickTaps;
    internal PlantItem? lastUpgraded;
    internal double lastRaise = -BuyingSeconds;

    /// <summary>The player buys grades, by hold or by tap.</summary>
    public bool IsBuying => App.Clock.Time < lastRaise + BuyingSeconds;

    protected override void Start()
    {
        LevelManager.Instance.LoadDBSoldierData();
        var kinds = StaticData.GetInfoList<OccupationInfo>();
        for (var i = 0; i < plantItemList.Length; i++) plantItemList[i].Init(kinds[i]);
        this.StartListening(UpdateState, Const.Event_FunctionUnlockChange);
        this.StartListening(UpdateDoors, Const.Event_LevelChange);
        this.StartListening(UpdateSoldierEqRedPoint, Const.Event_SoldierRedPointIsShow, Const.Event_FunctionUnlockChange);
        UpdateSoldierEqRedPoint();
    }

    /// <summary>Opens and closes the lines as the record says. In a dungeon they stay as they are.</summary>
    public void UpdateState()
    {
        if (LevelManager.Instance.mode == LevelMode.Turbulent) return;
        foreach (var line in plantItemList) line.UpdateState(isMaxLevel: false);
    }

    void UpdateDoors()
    {
        foreach (var line in plantItemList)
            if (line.isLock) line.ShowUnlockButton();
    }

    /// <summary>The same for a dungeon, where every kind works that was ever owned.</summary>
    public void EctypeUpdateState()
    {
        foreach (var line in plantItemList) line.UpdateMaxLevelState();
    }

    public void LockAll()
    {
        foreach (var line in plantItemList) line.Lock();
    }

    /// <summary>Draws the lines around this one; all of them go on working.</summary>
    public void UpdateShowPlant(int index)
    {
        if (index == plantIndex) return;
        plantIndex = index;
        for (var i = 0; i < plantItemList.Length; i++) plantItemList[i].Node.Concealed = i < index - 1 || i > index + 2;
    }

    public void UpdatePlantItemButton(bool state)
    {
        foreach (var line in plantItemList) line.UpdateButtonState(state);
    }

    /// <summary>Marks the lines whose kind has new gear.</summary>
    public void UpdateSoldierEqRedPoint()
    {
        foreach (var line in plantItemList) line.ShowRedPoint(HasNew(line.plantId, isArms: true) || HasNew(line.plantId, isArms: false));

        static bool HasNew(int kind, bool isArms) => GearPiece.OfKind(kind, isArms).Any(static piece => piece.IsNew);
    }
}
