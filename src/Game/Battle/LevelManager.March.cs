using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

// After a won level the field marches on; a retreat and the dungeons begin with an empty one.
public sealed partial class LevelManager
{
    const float MarchAfter = 0.25f;

    /// <summary>The field marches on to the next level.</summary>
    public bool isCuting;
    /// <summary>Skills may show and be heard.</summary>
    public bool isShowSkillEffect = true;

    int cutTask;

    /// <summary>Marches on to the level that the record has reached.</summary>
    public void CutScene()
    {
        isCuting = true;
        // The page tells of the new level already, where the fallen boss isn't.
        Screen.ChangeName("");
        Screen.enemyHpItem.Clear();
        foreach (var hero in heros.Values) hero.CutMove();
        ShowSkills(false);
        cutTask = App.Timers.AddTimeTask(() =>
        {
            EventSystem.Broadcast(Const.Event_CutSceneMove);
            Scenery.MoveOn(CutFinish);
            AudioManager.Play("yidong");
            foreach (var soldier in SoldierManager.Instance.soldierList.ToArray()) soldier.CutMove();
        }, MarchAfter, owner: this);
    }

    void ShowSkills(bool isShow)
    {
        isShowSkillEffect = isShow;
        Screen.gameSkillPanel.SetSkillUse(isShow);
        foreach (var layer in (ReadOnlySpan<Node>)[skillEffectParent, skillEffect2Parent, skillEffect3Parent]) layer.Alpha = isShow ? 1 : 0;
    }

    public void CutFinish()
    {
        isCuting = false;
        EventSystem.Broadcast(Const.Event_CutSceneMoveFinish);
        foreach (var soldier in SoldierManager.Instance.soldierList.ToArray())
        {
            soldier.CancelCutMove();
            soldier.SetTarget(enemySite);
        }
        foreach (var hero in heros.Values)
        {
            hero.CancelCutMove();
            hero.SetTarget(enemySite);
        }
        NextEnemy();
        ShowSkills(true);
    }

    /// <summary>Changes between the levels and a dungeon, with a clean field.</summary>
    public void Cut(LevelMode tempMode)
    {
        App.Log.Info($"当前模式: {mode}");
        mode = tempMode;
        CleanBattle();
        var isDungeon = mode != LevelMode.Level;
        GameData.PlayerInfo.ectypeBattleData ??= new();
        PlantManage.Instance?.UpdatePlantItemButton(!isDungeon);
        Screen.Switch2Ectype(isDungeon);
        if (!isDungeon)
        {
            EctypeBattleManager.Instance.HideEctypeInfoUI();
            EventSystem.Broadcast(Const.Event_HeroChange);
            PlantManage.Instance?.UpdateState();
            StartLevel();
            Scenery.Init();
        }
        EventSystem.Broadcast(Const.Event_JibanNeiLihuifuChange);
        EventSystem.Broadcast(Const.Event_MagicChange);
    }

    /// <summary>Takes everybody off the field at once and ends whatever was under way there.</summary>
    public void CleanBattle()
    {
        foreach (var task in (ReadOnlySpan<int>)[helpFlyTimeID, bossTimeId, escapeTask, cutTask]) App.Timers.DeleteTimeTask(task);
        Screen.helpFlyObject.Active = false;
        Screen.SetBossProgressShow(false);
        Screen.enemyHpItem.Clear();
        Screen.HideBossSpeak();
        Scenery.StopMove();
        Scenery.CloseBossBG();
        // What heroes have begun ends while everybody is still there.
        foreach (var hero in heros.Values) hero.Recycle();
        strokes?.Node.StopAll();
        // Screens that are open above the battle keep their pooled entries.
        ObjectPool.Instance?.DeleteBelow(Node);
        PlantManage.Instance?.LockAll();
        SoldierManager.Instance.ClearSoldierList();
        StopAllBuff();
        heros.Clear();
        isBoss = false;
        isBossEscape = false;
        if (!isCuting) return;
        isCuting = false;
        EventSystem.Broadcast(Const.Event_CutSceneMoveFinish);
        ShowSkills(true);
    }

    /// <summary>The levels begin again further back, after a retreat.</summary>
    public void Restart()
    {
        GameData.RestartLevel();
        // A dungeon's fight goes on; the level begins when that is over.
        if (mode == LevelMode.Level) BeginLevelAnew();
    }

    /// <summary>
    /// The soldiers have fought their way to a level while the player was away. Where it is the old one they are still there, and
    /// only its waves begin again.
    /// </summary>
    public void MoveOnTo(int level)
    {
        var isGained = level > GameData.PlayerInfo.Level;
        GameData.ReachLevel(level);
        if (!hasBegun || mode != LevelMode.Level) return;
        if (isGained) BeginLevelAnew();
        else BeginWavesAnew();
    }

    void BeginWavesAnew()
    {
        App.Timers.DeleteTimeTask(helpFlyTimeID);
        Screen.EndWarnings();
        isBoss = false;
        CutEnemy();
    }

    void BeginLevelAnew()
    {
        WaveList();
        Screen.UpdateUI();
        CleanBattle();
        PlantManage.Instance?.UpdateState();
        Scenery.Init();
        StartLevel();
    }

    // ---- Nothing in the game calls this.

    public void RecycleAll()
    {
        SoldierManager.Instance.RecycleAll();
        enemy?.Recycle();
        foreach (var hero in heros.Values) hero.Recycle();
    }
}
