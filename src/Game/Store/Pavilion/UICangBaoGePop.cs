using Shanmen.Game.Bars;

namespace Shanmen.Game.Store;

/// <summary>The treasure pavilion: the <see cref="Pavilion"/>'s draws, and on its stage whom the limited pool features.</summary>
public sealed class UICangBaoGePop : UIBase, IGalleryScreen
{
    [Node] Toggle toggleNormal, toggleLimit;
    [Node] Button closeBtn, previewPool;
    [Node] Node panelNormal, panelLimit, redPoint1, heroLock;
    [Node] PavilionDraws heroDraws, gearDraws;
    [Node] HeroShow limitHeroPosOutSide;
    [Node] Image limitHeroPosInToggle;
    [Node] Figure[] limitSoldiers;
    [Node] Label[] limitSoldierNames;
    [Node] Label limitNameOutSide, nowHeroName, lastDayText;

    long lookedAt;
    (int Hero, int Soldier1, int Soldier2) onStage;

    static PlayerInfo Player => GameData.PlayerInfo;

    bool IsLimit => toggleLimit.IsOn;

    protected override void Wake()
    {
        closeBtn.Clicked += static () => UIMainPanel.Instance.OpenBattle();
        toggleNormal.Clicked += Refresh;
        toggleLimit.Clicked += Refresh;
        previewPool.Clicked += () => UIHeroPoolPop.Open(IsLimit ? Player.LimitHero : 0);
        heroDraws.Sell(Draw(Pavilion.DrawHero), Draw(Pavilion.DrawTenHeroes));
        gearDraws.Sell(Draw(Pavilion.DrawGear), Draw(Pavilion.DrawTenGear));
    }

    Action Draw(Action<bool> draw) => () =>
    {
        draw(IsLimit);
        Refresh();
    };

    protected override void Step()
    {
        if (lookedAt != TimeUtil.GetTimeStamp()) Refresh();
    }

    public override void Refresh()
    {
        lookedAt = TimeUtil.GetTimeStamp();
        Pavilion.LimitTimer();
        LoadStage();
        ToggleChange();
        CountDown();
        FreeHeroTimer();
        FreeEquipTimer();
        ToggleRedPoint();
        UpdateUI();
    }

    void ToggleChange()
    {
        panelLimit.Active = IsLimit;
        panelNormal.Active = !IsLimit;
    }

    void CountDown() =>
        lastDayText.Text = "剩余:" + TimeUtil.GetSecondToFormat(Pavilion.SecondsOfLimit, autoCut: false, TimeSeparator.Chinese);

    void FreeHeroTimer() => heroDraws.ShowSingle(IsLimit ? null : Pavilion.SecondsToFreeHero);

    void FreeEquipTimer() => gearDraws.ShowSingle(IsLimit ? null : Pavilion.SecondsToFreeGear);

    void ToggleRedPoint() => redPoint1.Active = Pavilion.SecondsToFreeHero < 0 || Pavilion.SecondsToFreeGear < 0;

    void UpdateUI() => heroLock.Active = !Features.CanBeUsed(FunctionType.Hero);

    void LoadStage()
    {
        var selection = (Player.LimitHero, Player.LimitSoldier1, Player.LimitSoldier2);
        if (onStage == selection) return;
        onStage = selection;
        LoadLimitHero();
        LoadLimitSolider();
    }

    void LoadLimitHero()
    {
        var hero = StaticData.GetInfo<HeroInfo>(onStage.Hero)!;
        limitHeroPosOutSide.Fill(hero);
        limitHeroPosInToggle.Sprite = hero.Portrait();
        limitNameOutSide.Text = nowHeroName.Text = hero.Name;
    }

    void LoadLimitSolider()
    {
        foreach (var (figure, name, id) in limitSoldiers.Zip(limitSoldierNames, [onStage.Soldier1, onStage.Soldier2]))
        {
            var kind = StaticData.GetInfo<OccupationInfo>(id);
            figure.Active = kind is not null;
            name.Text = kind?.SoldierName ?? "";
            if (kind is not null) figure.Drawing = kind.PrefabName;
        }
    }

    void IGalleryScreen.FillForGallery()
    {
        UIMainPanel.Instance.OpenCangbaoGe();
        GameData.RefreshGetOneEquipTime();
        Refresh();
    }

    [GalleryState]
    void Limited()
    {
        UIMainPanel.Instance.OpenCangbaoGe();
        toggleLimit.Click();
    }
}
