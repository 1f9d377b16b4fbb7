using System.Globalization;
using Shanmen.Game.Bars;

namespace Shanmen.Game.Activities;

/// <summary>
/// The main line's task on the battle page: what is to be done, how far it is and what it pays. A task that is done pays
/// by itself, and the next one shows.
/// </summary>
public abstract class MissionWindow : Component
{
    [Node] Button getBtn;
    [Node] Label content, rewardCount;
    [Node] Image picture, rewardIcon;
    [Node] Bar progress;
    [Node] Node redPoint;

    bool isGet;

    protected static PlayerInfo Player => GameData.PlayerInfo;

    protected abstract MainTaskRow? Current { get; }

    /// <summary>The kind of soldier that a task names; 0 when it names none.</summary>
    protected static int SoldierIn(MainTaskRow task) =>
        StaticData.Rows<OccupationInfo>().FirstOrDefault(row => row.SoldierName == task.MainTaskTypes)?.SoldierID ?? 0;

    protected override void Wake()
    {
        // The button is small, so the whole paper answers.
        foreach (var button in new[] { getBtn, Get<Button>()! }) button.Clicked += Press;
        this.Listen(RefreshData, Const.Event_NowMissionCountAdd);
    }

    protected override void Enabled() => RefreshData();

    void Press()
    {
        if (On) GetEvent();
    }

    public abstract void RefreshData();

    /// <summary>Moves on to the next task.</summary>
    public abstract void ChangeMission(bool changeDay);

    /// <summary>Shows how far a task is, and takes its reward once it is done.</summary>
    protected void Follow(MainTaskRow task, int count, int target)
    {
        Show(task, count, target);
        if (isGet) GetEvent();
    }

    void Show(MainTaskRow task, int count, int target)
    {
        isGet = count >= target;
        progress.Text = $"{Math.Min(count, target)}/{target}";
        progress.Value = target > 0 ? (float)count / target : 1;
        // The bar tells how far it is.
        content.Text = string.Format(CultureInfo.InvariantCulture, task.MainTaskText, "", task.MainTaskTypes).Trim();
        picture.Sprite = PictureOf(task);
        rewardIcon.Sprite = "StorePanel/" + task.icon;
        rewardCount.Text = $"x{task.GetCount}";
        redPoint.Active = isGet;
        getBtn.Skin = isGet ? "Kit/button-gold" : "Kit/button-disabled";
    }

    /// <summary>The picture of what the task tells the player to tap.</summary>
    static string PictureOf(MainTaskRow task) => task.MainTaskTypes switch
    {
        "训练加速" => "Icon/speed",
        "铜钱加速" => "Icon/boost-gold",
        "侠客技能" => "Icon/heroes",
        "商城宝箱抽奖" or "商城侠客抽签" or "免费礼包" => "Icon/store",
        "锻造矿石" or "锻造装备" or "装备到达" => "Icon/forge",
        "任意修炼" or "秘籍参悟" => "Icon/training",
        "竞技场" => "Icon/arena",
        "闯荡江湖" => "Icon/dungeon",
        _ => StaticData.GetInfo<OccupationInfo>(SoldierIn(task)) is { } kind ? kind.Portrait() : "Icon/attack",
    };

    /// <summary>Takes the reward of the task, once it is done.</summary>
    public void GetEvent()
    {
        if (!isGet || Current is not { } task)
        {
            UIStoreTipsPop.Say("请先完成任务，再领取奖励。");
            return;
        }
        isGet = false;
        if (task.ToGoods().Kind == GoodsKind.Ingots)
        {
            GameData.AddDiamond(task.GetCount, GetDiamondMethod.MainMisstion, isUpdate: false);
            GoldFlyEffect();
        }
        ChangeMission(changeDay: false);
    }

    void GoldFlyEffect() => UICurrencyPnael.ShowIngots(rewardIcon.Node.WorldPosition);
}
