using System.Numerics;
using Shanmen.Game.Bars;
using Shanmen.Game.Moments;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Store;
using Shanmen.Game.Tutorial;

namespace Shanmen.Game.Battle;

// What the player buys here: the line itself, and grades of its kind, by tap or by hold.
public sealed partial class PlantItem
{
    /// <summary>So many presses without gold, each soon after the one before, lead to an offer instead of a message.</summary>
    const int ShortPresses = 4;
    const float ShortSeconds = 3;
    /// <summary>So many taps, each soon after the one before, and the player is told that he can hold the button.</summary>
    const int QuickTaps = 4;
    const float QuickSeconds = 2, HintSeconds = 3;
    const float PanelDelay = 0.22f;
    /// <summary>Of the upgrade button's word above its price.</summary>
    const float TextHeight = 24;
    /// <summary>Messages stand between the workshop's name and its panel, where they cover neither grades nor prices.</summary>
    static readonly Vector2 MessagePlace = new(0, 24);

    [Node(Id = nameof(upgrade))] PressedManager pressedManager;
    [Node] Node upgradeBlack, unlockBg, priceTag, holdHint, unAnim, shine, onJourney;
    [Node] Label gold, unGoldText, upgradeText;

    /// <summary>Steps since the button was last released: in a long hold they grow.</summary>
    int upgradCount;
    int clickCount;
    double lastShort, lastupgradeTime = -QuickSeconds;
    Sequence upSequence = null!;
    /// <summary>Tells of the grade bought last.</summary>
    Handle<UIShootText> gradeText;

    BigInteger OpeningPrice => StaticData.GetSoldierPrice(plantId, 0, isUnlock: true);

    void InitUpgrade()
    {
        upgrade.Clicked += Upgrad;
        pressedManager.AddPressedAction(Upgrad);
        pressedManager.AddUpAction(UpgradUp);
        unlock.Clicked += UnlockClick;
        plantManage.Clicked += OpenInpower;
        plantManageBtn.Clicked += OpenPlantManage;
        DrawnAhead.Behind<UISoldierPanel>(plantManageBtn);
        unGoldText.Text = Tools.ToFormat(OpeningPrice);

        upSequence = Node.Sequence();
        upSequence
            .Append(levelText.Node.ScaleTo(1.25f, 0.1f)).Join(attack.Node.ScaleTo(1.25f, 0.1f))
            .Append(levelText.Node.ScaleTo(1, 0.1f)).Join(attack.Node.ScaleTo(1, 0.1f));
        upSequence.Paused = true;
    }

    void ShowPrice(int grade)
    {
        var isTop = grade >= GameData.HighestSoldierGrade;
        priceTag.Active = !isTop;
        upgrade.Finished = isTop;
        upgradeText.Text = isTop ? "已满级" : "升级";
        upgradeText.Node.Y = isTop ? 4 : TextHeight;
        TweenTools.AddNumChangeAnim(gold, Tools.ToFormat(soldierGradeInfo!.price));
    }

    /// <summary>Shades what the player can't pay, and lets the button be held again as soon as he can.</summary>
    public void UpdateUpgradeBtn()
    {
        if (InDungeon) return;
        if (soldierGradeInfo is null)
        {
            unlockBg.Active = !GameData.IsHaveGold(OpeningPrice);
            unGoldText.ShowPrice(!unlockBg.Active);
            return;
        }
        var affordable = GameData.IsHaveGold(soldierGradeInfo.price);
        upgradeBlack.Active = priceTag.Active && !affordable;
        gold.ShowPrice(affordable);
        if (priceTag.Active && affordable) pressedManager.On = true;
    }

    /// <summary>Gold for so many grades, bought one after another.</summary>
    public static BigInteger GetRangeLvGold(int id, int startLevel, int count)
    {
        var sum = BigInteger.Zero;
        for (var i = 0; i < count; i++) sum += StaticData.GetSoldierPrice(id, startLevel + i, isUnlock: false);
        return sum;
    }

    /// <summary>One step of the upgrade button: a tap, or one of many in a hold.</summary>
    public void Upgrad()
    {
        if (++upgradCount > 2) PlantManage.Instance!.knowsHolding = true;
        var grade = GameData.PlayerInfo.SoldierList[plantId].Grade;
        var step = Math.Min(GradesAStep, GameData.HighestSoldierGrade - grade);
        if (step == 0)
        {
            EndHold();
            Say("已经练到顶了！");
            return;
        }
        if (step > 1 && !GameData.IsHaveGold(GetRangeLvGold(plantId, grade, step)))
        {
            // A long hold ends with the last coins, not with the last large step.
            upgradCount = 1;
            step = GradesAStep;
        }
        if (!GameData.UseGold(GetRangeLvGold(plantId, grade, step)))
        {
            EndHold();
            LackGold();
            return;
        }
        Raise(grade, step);
    }

    /// <summary>The longer the button is held, the more grades each step buys.</summary>
    int GradesAStep => upgradCount switch { <= 10 => 1, <= 20 => 2, <= 30 => 5, <= 40 => 10, <= 50 => 20, _ => 50 };

    /// <summary>Gives the grades that were paid for, and shows them.</summary>
    void Raise(int grade, int step)
    {
        var oldBest = GameData.PlayerInfo.MaxSoldierList[plantId].Grade;
        AudioManager.Play("upgift");
        GameData.UpgradePlant(plantId, step);
        PlantManage.Instance!.lastRaise = App.Clock.Time;
        grade += step;
        PooledEffect.Show("effect_shengji_yuanbao", Node, upgrade.Node.WorldPosition);
        // The first grade of a stage: twice as strong from here on.
        if (StaticData.GetSoldierStage(grade) > StaticData.GetSoldierStage(grade - 1)) ShowNewStage();
        PlayUpAnim(step);
        UpdateUI();
        UnlockSkill(oldBest, GameData.PlayerInfo.MaxSoldierList[plantId].Grade);
    }

    void PlayUpAnim(int count)
    {
        // Fast taps would pile them up.
        if (gradeText.TryGet(out var last)) ObjectPool.Instance?.Unspawn(last.Node);
        // Above the bar: over the button rises "弟子 +1".
        gradeText = AddShootText(gradeProgress.Node.WorldPosition, "等级 +" + count);
        upSequence.Restart();
    }

    void ShowNewStage() => PooledEffect.Show("effect_shengji_qianghua", shine, Node.WorldPosition);

    void EndHold()
    {
        pressedManager.On = false;
        upgradCount = 0;
    }

    void LackGold()
    {
        if (App.Clock.Time - lastShort > ShortSeconds) clickCount = 0;
        lastShort = App.Clock.Time;
        if (++clickCount < ShortPresses)
        {
            Say("铜钱不足，请去战斗/商城获取！");
            return;
        }
        clickCount = 0;
        ADManager.UMSengEvent("tq_lack_show");
        OpenShopPop();
    }

    void Say(string message) => UIStoreTipsPop.SayAt(Node.ToWorld(MessagePlace), message);

    /// <summary>The upgrade button was released.</summary>
    public void UpgradUp()
    {
        upgradCount = 0;
        var lines = PlantManage.Instance!;
        if (lines.knowsHolding) return;
        var isQuick = lines.lastUpgraded == this && App.Clock.Time - lastupgradeTime < QuickSeconds;
        lines.quickTaps = isQuick ? lines.quickTaps + 1 : 1;
        lines.lastUpgraded = this;
        lastupgradeTime = App.Clock.Time;
        if (lines.quickTaps < QuickTaps) return;
        lines.knowsHolding = true;
        holdHint.Active = true;
        App.Timers.AddTimeTask(() => holdHint.Active = false, HintSeconds, owner: this);
    }

    void UnlockClick()
    {
        if (!GameData.UseGold(OpeningPrice))
        {
            OpenShopPop();
            return;
        }
        // First, as the purchase itself brings offers.
        Errand.Begin(this);
        UnLock(isAnim: true);
        if (plantId != NewSoldierGuide.Kind) return;
        UIFunctionNotice.Unlock(FunctionType.CoinSpeedUp);
        NewSoldierGuide.RewardQuickBuyer();
    }

    /// <summary>A new workshop: its name board comes down, and rays shine behind it for a moment.</summary>
    void ShowOpening()
    {
        AudioManager.Play("upgift");
        ShowNewStage();
        unAnim.Active = true;
        unAnim.Alpha = 0;
        unAnim.Scale = new Vector2(0.5f);
        unAnim.ScaleTo(1, 0.5f).SetEase(Ease.OutBack);
        unAnim.Sequence().Append(unAnim.FadeTo(1, 0.5f)).Wait(1).Append(unAnim.FadeTo(0, 0.5f)).Call(() => unAnim.Active = false);
    }

    /// <summary>Offers coins: for nothing a few times a day.</summary>
    public void OpenShopPop()
    {
        ADManager.UMSengEvent("tq_lack");
        UIStoreBuyItemPop.Offer(soldierGradeInfo?.price ?? OpeningPrice);
    }

    /// <summary>Announces the last skill that the new grade has opened.</summary>
    void UnlockSkill(int oldLevel, int newLevel)
    {
        App.Log.Info($"升级前最大等级{oldLevel} 升级后最大等级{newLevel}");
        var opened = StaticData.GetInfoList<SkillBaseInfo>()
            .LastOrDefault(row => row.UnLockLevel > oldLevel && row.UnLockLevel <= newLevel);
        var skills = StaticData.GetSoldierSkillInfo(plantId);
        // Later stages raise the same skills again.
        if (opened is null || opened.ID > skills.Length) return;
        if (UIMainPanel.IsBattleFree) UIUnlockSkillPop.Announce(skills[opened.ID - 1]);
    }

    void OpenInpower() => UISoldierInPowerPop.Open(plantId);

    void OpenPlantManage()
    {
        var isWatched = this.StillInFront();
        App.Timers.AddTimeTask(() => DelayOpenPlantManage(isWatched()), PanelDelay, owner: this);
    }

    void DelayOpenPlantManage(bool isWatched)
    {
        // By then the player may have gone to another page or opened something over this one, or a tutorial may have begun.
        if (!isLock && isWatched) UISoldierPanel.Open(occupationInfo);
    }
}
