namespace Shanmen.Game;

public sealed partial class LevelManager
{
    /// <summary>The battle's aid and the row song that are in force; new soldiers get them too.</summary>
    public JHJJData? nowJHJJBuff;
    public EasyLineSongData? songBuff;

    /// <summary>A workshop has finished a soldier of this kind.</summary>
    public void Production(int id) { }

    public void CreateSoldier(int id, int level) { }

    /// <summary>Puts a soldier of another kind in a soldier's place, and back.</summary>
    public Soldier ToNewSolider(Soldier soldier, int newSoldierId, float buffValue) => soldier;
    public void BackOldSolider(Soldier soldier) { }

    public void RecordBuff(JHJJData type) => nowJHJJBuff = type;
    public void StopBuff() => nowJHJJBuff = null;
    public void StopSkillBuff() => songBuff = null;
    public void StopAllBuff() => (nowJHJJBuff, songBuff) = (null, null);

    /// <summary>Deploys the line-up.</summary>
    public void SwitchHero(object? msg) { }

    public void UseHeroStuntAttack(int id) { }
}
