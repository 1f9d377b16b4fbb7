namespace Shanmen.Game.Dungeons;

/// <summary>A developer's keys for a run, each pressed after left Shift or Z.</summary>
public sealed class DungeonKeys : Component
{
    string keyBefore = "";

    /// <summary>The blessing that Z, C gives.</summary>
    public int SkillID { get; set; } = 1;

    protected override void Wake()
    {
        if (App.Options.Developer) WhileRunning(() => App.Input.Key += Press, () => App.Input.Key -= Press);
    }

    void Press(string key)
    {
        var battle = EctypeBattleManager.Instance;
        var blessings = EctypeSkillManager.Instance;
        switch (battle.IsAtPoint ? keyBefore : "", key)
        {
            case ("Left Shift", "Q"):
                Battle.LevelManager.Instance.CleanBattle();
                battle.EnterNewStrongPoint();
                break;
            case ("Left Shift", "E"): Battle.LevelManager.Instance.bossTime = 0; break;
            case ("Left Shift", "R"): battle.ReadRecord(); break;
            case ("Left Shift", "S"): battle.SaveEctypeData(); break;
            case ("Z", "I" or "Q"): blessings.EndEctype(); break;
            case ("Z", "A"): blessings.AddSkill(BlessingOffers.Draw()[0]); break;
            case ("Z", "C"): blessings.AddSkill(SkillID); break;
            case ("Z", "K"): blessings.UseActiveSkill(); break;
            case ("Z", "E"): blessings.EndLevel(); break;
            case ("Z", "P"):
                foreach (var (id, count) in blessings.allEctypeSkill) App.Log.Info($"已拥有的技能：Name = {id}, Count = {count}");
                break;
        }
        keyBefore = key;
    }
}
