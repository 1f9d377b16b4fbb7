/*
 * Fills a pop with the boss of the player's current level, found by the level row's BossID. Init
 * writes the texts and picture and then calls Show itself, so it is the way to open the pop with
 * current data; yes starts the boss through UIGamePanel and hides the pop.
 */
namespace Shanmen.Game.Battle;

/// <summary>Asks whether the boss shall be called, and tells what he pays.</summary>
public sealed class UIAttackBossPop : UIBase, IGalleryScreen
{
    [Node] Image bossIcon;
    [Node] Label bossName, levelText;
    [Node] Price goldCount;
    [Node] Button yesBtn, noBtn, closeBtn;

    protected override void Wake()
    {
        yesBtn.Clicked += AttackBtn;
        noBtn.Clicked += Hide;
        closeBtn.Clicked += Hide;
    }

    public void Init()
    {
        var level = StaticData.GetInfo<LevelInfo>(GameData.PlayerInfo.Level)!;
        var boss = StaticData.GetInfo<EnemyInfo>(level.BossID)!;
        levelText.Text = $"第{level.Level}关";
        bossName.Text = boss.Name;
        bossIcon.Sprite = "MapPanel/" + boss.MapIcon1;
        // Both gold factors go in as one product: 2 and 5 reach GetEnemyGold as 10.
        goldCount.Set("x" + Tools.ToFormat(LevelManager.Instance.GetEnemyGold(level.Level, level.Monster_Gold_xz * level.Boss_Gold_xz)));
        Show();
    }

    public void AttackBtn()
    {
        UIGamePanel.Instance.StartBoss();
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init();
}
