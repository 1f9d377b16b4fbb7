using Shanmen.Game.Battle;

namespace Shanmen.Game.Dungeons;

/// <summary>Runs the fights of a dungeon. All dungeons are closed.</summary>
public sealed class EctypeBattleManager : CSingleton<EctypeBattleManager>
{
    /// <summary>A fight is on.</summary>
    public bool isBattle;
    /// <summary>The wave of the current point, from 1; the fifth is its boss.</summary>
    public int levelIndex = 1;

    /// <summary>The point that the run fights for, from 1: the one after those it has won.</summary>
    public static int PointInFight
    {
        get
        {
            var run = GameData.PlayerInfo.EctypeData;
            return run.EctypeFinlshPoint.TryGetValue((EctypeLevel)run.EctypeDoingLevel, out var won) ? won + 1 : 1;
        }
    }

    /// <summary>A wave was lost. True when the whole run is lost with it.</summary>
    public bool ChallengeFail() => true;

    /// <summary>Settles a lost run, and a point that was won.</summary>
    public void PointChallengeFail() { }
    public void PointChallengeEnd() { }

    public void UpdateBossInfo() { }
    public void HideEctypeInfoUI() { }
}

/// <summary>The blessings of a dungeon run, which nobody gives while dungeons are closed.</summary>
public sealed class EctypeSkillManager : CSingleton<EctypeSkillManager>
{
    public void AddEnemySkillData(ref Enemy enemy) { }
    public void AddSoldierBuffData(ref SoldierGradeInfo data, Soldier soldier) { }
    public void AddSoldierSkill(ref Soldier soldier) { }
    public void AddHeroSkillData(ref Hero hero) { }
    public bool HasTheSkill(int id) => false;
}
