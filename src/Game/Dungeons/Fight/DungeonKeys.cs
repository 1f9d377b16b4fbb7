using Shanmen.Game.Battle;

namespace Shanmen.Game.Dungeons;

/// <summary>A developer's keys for a run, each pressed after left Shift or Z.</summary>
public sealed class DungeonKeys : Component
{
    string keyBefore = "";

    /// <summary>The blessing that Z, C gives.</summary>
    public int SkillID { get; set; } = 1;

    static EctypeBattleManager Fight => EctypeBattleManager.Instance;

    static EctypeSkillManager Blessings => EctypeSkillManager.Instance;

    protected override void Wake() => this.ListenToDeveloperKeys(Press);

    void Press(string key)
    {
        switch (Fight.IsAtPoint ? keyBefore : "", key)
        {
            case ("Left Shift", "3"): App.Log.Info("开始游离-进入第一个据点"); break;
            case ("Left Shift", "Q"): Do("进入新据点", BeginPointAgain); break;
            case ("Left Shift", "E"): LevelManager.Instance.bossTime = 0; break;
            case ("Left Shift", "R"): Do("读取存档", Fight.ReadRecord); break;
            case ("Left Shift", "S"): Do("记录存档", Fight.SaveEctypeData); break;
            case ("Z", "I"): Do("初始化技能", Blessings.InitEctypeSkill); break;
            case ("Z", "Q"): Blessings.EndEctype(); break;
            case ("Z", "A"): Add(Blessings.RandomSkill()[1]); break;
            case ("Z", "C"): Add(SkillID); break;
            case ("Z", "K"): Blessings.UseActiveSkill(); break;
            case ("Z", "E"): Blessings.EndLevel(); break;
            case ("Z", "P"):
                foreach (var (id, count) in Blessings.allEctypeSkill.Values) App.Log.Info($"已拥有的技能：Name = {id}, Count = {count}");
                break;
        }
        keyBefore = key;
    }

    void Do(string report, Action action)
    {
        App.Log.Info(report);
        action();
    }

    void Add(int id) => Do("添加新技能 :" + StaticData.GetInfo<EctypeBuff>(id)?.BuffName, () => Blessings.AddSkill(id));

    static void BeginPointAgain()
    {
        LevelManager.Instance.CleanBattle();
        Fight.EnterNewStrongPoint();
    }
}
