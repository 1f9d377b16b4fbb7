namespace Shanmen.Game.Battle;

/// <summary>One workshop: it dresses bare figures one by one and sends them onto the field.</summary>
public sealed partial class PlantItem : Component
{
    [Node] public Button upgrade, unlock, plantManageBtn;
    [Node] Button plantManage;
    [Node] Node ui, unBg, levelLimit, closedSign, redPoint;
    [Node] Figure icon;
    [Node] Image bannerIcon;
    [Node] Label roleNameText, levelText, attack, time, limitText, InpowerLevel;
    [Node] Bar gradeProgress;

    /// <summary>The kind that works here.</summary>
    public int plantId;
    public bool isLock;

    OccupationInfo occupationInfo = null!;
    /// <summary>None while the line is locked.</summary>
    SoldierGradeInfo? soldierGradeInfo;

    /// <summary>What changes the values of a soldier.</summary>
    static int[] ValueEvents =>
    [
        Const.Event_HeroInpowerChange, Const.Event_HeroChange, Const.Event_HeroDataChange, Const.Event_SoldierLevelUp,
        Const.Event_ChangeProductionTime, Const.Event_SoldierEquipUpdateAllBattle, Const.Event_TrainLevelUp,
        Const.Event_RefreshTreasureAllPower, Const.Event_JibanUnlock, Const.Event_RankBuffListChange,
    ];

    static LevelManager Runner => LevelManager.Instance;

    static bool InDungeon => Runner.mode == LevelMode.Turbulent;

    public void Init(OccupationInfo kind)
    {
        if (!Node.Active) return;
        plantId = kind.SoldierID;
        occupationInfo = kind;
        roleNameText.Text = kind.SoldierName;
        icon.Drawing = kind.PrefabName;
        icon.ShowHead(0.56f);
        bannerIcon.Sprite = "GamePanel/" + kind.BannerICON;
        InitUpgrade();
        speedUp.Clicked += SpeedUp;

        this.StartListening(UpdateSpeedUp, Const.Event_SpeedTimeChange);
        this.StartListening(UpdateUpgradeBtn, Const.Event_GoldChange);
        this.StartListening(UpdateRoleSkin, Const.Event_SoldierChangeEquip);
        this.StartListening(UpdateUI, ValueEvents);
        // Gold and prices can also change without an event.
        App.Timers.AddTimeTask(UpdateUpgradeBtn, 1, count: 0, owner: this);

        // Closed until the record says otherwise.
        isLock = true;
        UpdateState(isMaxLevel: false);
        if (!isLock) GameData.RefreshSoldierMaxLevel(plantId);
    }

    protected override void Step()
    {
        if (isLock) return;
        var delta = App.Clock.Delta;
        StepSpeedUp(delta);
        StepProduction(delta);
    }

    /// <summary>Opens the line when its kind is owned, or was ever owned, and closes it otherwise.</summary>
    public void UpdateState(bool isMaxLevel)
    {
        var owned = isMaxLevel ? GameData.PlayerInfo.MaxSoldierList : GameData.PlayerInfo.SoldierList;
        if (owned.ContainsKey(plantId)) UnLock(isAnim: false);
        else Lock();
        ShowManagement(!InDungeon);
    }

    public void UpdateMaxLevelState() => UpdateState(isMaxLevel: true);

    public void Lock()
    {
        isLock = true;
        soldierGradeInfo = null;
        StopProduce();
        CloseSpeedUp();
        ui.Active = false;
        unBg.Active = true;
        ShowUnlockButton();
        UpdateUpgradeBtn();
    }

    /// <summary>What a locked line says: its price, or the level that opens it.</summary>
    public void ShowUnlockButton()
    {
        // The first line's button belongs to the first tutorial until that is over.
        if (plantId > 1)
        {
            var feature = Features.OfSoldiers(plantId);
            unlock.Active = Features.CanBeUsed(feature);
            levelLimit.Active = !unlock.Active;
            limitText.Text = Features.LockText(feature);
        }
        else if (Guides.IsFinished(GuideType.StartGameGuide))
        {
            unlock.Active = true;
            levelLimit.Active = false;
        }
        if (InDungeon) unlock.Active = false;
        // Between a dungeon's fights every line is locked, also those that the player owns.
        closedSign.Active = !InDungeon || !Runner.Army.Soldiers.ContainsKey(plantId);
    }

    /// <summary>Opens a locked line; with the celebration the kind becomes the player's own.</summary>
    public void UnLock(bool isAnim)
    {
        if (!isLock) return;
        isLock = HasSentSoldier = false;
        ui.Active = true;
        unBg.Active = false;
        if (isAnim)
        {
            GameData.UpgradePlant(plantId);
            ShowOpening();
        }
        UpdateUI();
        UpdateSpeedUp();
        StartProduce();
    }

    public void UpdateUI()
    {
        ShowManagement(!InDungeon);
        onJourney.Active = InDungeon;
        if (isLock || !Runner.Army.Soldiers.TryGetValue(plantId, out var soldier)) return;
        soldierGradeInfo = Runner.Army.ValuesOf(plantId);
        TweenTools.AddNumChangeAnim(attack, Tools.ToFormat(soldierGradeInfo.battle));
        levelText.Text = "LV" + soldier.Grade;
        gradeProgress.Value = StaticData.GetProgress(soldier.Grade);
        InpowerLevel.Text = "一二三四五六七八九十"[StaticData.GetInnerPowerTier(soldier.Grade) - 1] + "重";
        UpdateProductionTime();
        ShowPrice(soldier.Grade);
        UpdateUpgradeBtn();
    }

    void UpdateRoleSkin()
    {
        if (isLock) return;
        foreach (var role in plantRoles) role.ChangeRoleSkin(plantId);
        LevelManager.Instance.ChangeSoldierSkin(plantId);
    }

    public void ShowRedPoint(bool isShow) => redPoint.Active = isShow;

    public void UpdateButtonState(bool state)
    {
        upgrade.Active = state;
        ShowManagement(state);
    }

    /// <summary>Shows the ways to the kind's gear and inner power, as far as they have opened.</summary>
    void ShowManagement(bool state) =>
        plantManageBtn.Active = plantManage.Active = state && Features.IsOpen(FunctionType.SoldierManage);
}
