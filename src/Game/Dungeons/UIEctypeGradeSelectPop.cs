/*
 * Lists the rows of EctypeGradeInfo as cards and sets out on the chosen one through UIEctypePanel.
 * Refresh fills the list and gives each card its action, while Init draws the card and locks it by
 * the player's progress. Row IDs count from 1 and difficulties from 0, so ID - 1 is used wherever
 * a level is meant.
 */
namespace Shanmen.Game.Dungeons;

/// <summary>The six difficulties with what they drop; entering one begins a run.</summary>
public sealed class UIEctypeGradeSelectPop : UIBase, IGalleryScreen
{
    [Node] public ItemList<EctypeGradeItem> itemList;
    [Node] Button closeBtn;

    /// <summary>Six lands take longer to draw than a tap should.</summary>
    public static void ReadAhead() =>
        Rehearsal.Instance.Pictures([.. StaticData.Rows<EctypeGradeInfo>().Select(EctypeGradeItem.LandOf)]);

    protected override void Wake() => closeBtn.Clicked += Hide;

    public override void Refresh() => itemList.Fill(StaticData.Rows<EctypeGradeInfo>(), (item, row) =>
    {
        item.Init(row);
        // Assigned rather than added, so that another Refresh replaces the action instead of
        // entering twice.
        item.EnterBtn.OnClick = () =>
        {
            UIEctypePanel.Instance.SelectLevelEnter(row.ID - 1);
            Hide();
        };
    });

    void IGalleryScreen.PrepareForGallery() => GameData.ChangeEctypeUnLockLevel((int)EctypeLevel.Elite);
}

/// <summary>A difficulty with its levels and drops, open or locked.</summary>
public sealed class EctypeGradeItem : Component
{
    [Node] public Button EnterBtn;
    [Node] Image land, badge;
    [Node] Label NameTF, LevelTF, LockTF;
    [Node] ItemList<Price> rewards;
    /// <summary>Frames the hardest one that is open.</summary>
    [Node] Node hardest;
    [Node] Node LockMask;

    public static string LandOf(EctypeGradeInfo row) => $"TurbulentPnael/journey-{row.ID}";

    public void Init(EctypeGradeInfo row)
    {
        var level = row.ID - 1;
        badge.Sprite = DungeonRun.GetSprite(level);
        NameTF.Text = row.Diff;
        LevelTF.Text = $"{row.FloorLevel}-{row.UpperLevel}关";
        // Zip pairs goods and amounts by their place and stops at the shorter list.
        var drops = row.Reward.Zip(row.RewardNum, Rewards.OfDungeon).Where(DungeonRun.CanDrop).Select(static goods => goods.Line());
        rewards.Fill(drops, static (drop, line) =>
        {
            drop.Currency = line.Sprite;
            drop.Set(line.CountText);
        });
        var hardestOpen = DungeonRun.GetNowMaxLevel();
        land.Sprite = LandOf(row);
        hardest.Active = level == hardestOpen;
        // If 2 is the hardest open level, 2 is framed, while 3 and above turn grey and lose their
        // enter button. The lock on 3 then names 2 as the one to clear.
        LockMask.Active = land.Node.Grey = level > hardestOpen;
        EnterBtn.Active = !LockMask.Active;
        if (LockMask.Active) LockTF.Text = $"通关{DungeonRun.GetEctypeLevelStr(level - 1)}解锁";
    }
}
