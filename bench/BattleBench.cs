using Shanmen.Engine;
using Shanmen.Game;
using Shanmen.Game.Battle;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>
/// Sixty soldiers of all kinds and three heroes fight a boss who neither falls nor leaves, on the battle screen as it is.
/// </summary>
static class BattleBench
{
    const int Soldiers = 60, BossWave = 9;

    /// <summary>Device pixels; a wider page is scaled up from there.</summary>
    const float LargestPage = 1080;

    public static IEnumerable<Figure> Run()
    {
        using var app = GameStart.Start(GameStart.LoadContent(), new AppOptions { Seed = 1 }, GameStart.Main);
        School.Found();
        GameData.PlayerInfo.Level = GameData.PlayerInfo.MaxLevel;
        GameData.PlayerInfo.Wave = BossWave;
        for (var i = 0; i < 90; i++) app.Step(1 / 60.0);
        // All workshops at work, two of them in view.
        PlantManage.Instance!.UpdateState();

        using var easel = new Easel(app);
        void Step()
        {
            // Whoever starves is followed by another.
            var there = SoldierManager.Instance.soldierList.Count;
            if (there < Soldiers) LevelManager.Instance.CreateSoldier(there % 8 + 1, 1);
            if (LevelManager.Instance.enemy is { } enemy) enemy.HP = enemy.MaxHp;
            LevelManager.Instance.bossTime = LevelManager.Instance.bossTimeMax;
            app.Step(1 / 60.0);
        }
        void Frame()
        {
            Step();
            easel.Draw();
        }
        for (var i = 0; i < 1200; i++) Frame();
        // A gift pack is on offer.
        UIManager.Instance.HideAllPopUp();
        var before = GC.GetAllocatedBytesForCurrentThread();
        var steps = Measure.Times(600, Step);
        var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / 600 / 1024.0;
        var frames = Measure.Times(600, Frame);
        if (LevelManager.Instance is not { isBoss: true, enemy: not null, heros.Count: 3 })
            throw new InvalidOperationException("the boss or a hero has left the field");
        if (UIManager.Instance.IsAnyPopUpOpen) throw new InvalidOperationException("a pop-up lies over the field");
        yield return new("battle.step", steps.At(0.5), "ms", "≤ 0.3");
        yield return new("battle.step.99", steps.At(0.99), "ms", "");
        yield return new("battle.step.allocated", allocated, "KB", "≤ 8");
        yield return new("battle.frame", frames.At(0.5), "ms", "≤ 5");
        yield return new("battle.frame.99", frames.At(0.99), "ms", "≤ 10");

        // Behind another window the page is drawn a quarter as often.
        const int FramesBehind = 15, SecondsBehind = 10;
        var behind = Measure.Times(FramesBehind * SecondsBehind, () =>
        {
            for (var i = 0; i < Easel.FramesPerSecond / FramesBehind; i++) Step();
            easel.Draw();
        });
        yield return new("battle.behind.processor", behind.Sum() / 1000 / SecondsBehind, "cores", "≤ 0.1");

        using var large = new Easel(app, LargestPage / SceneTree.PageSize.X);
        void LargeFrame()
        {
            Step();
            large.Draw();
        }
        for (var i = 0; i < 1200; i++) LargeFrame();
        frames = Measure.Times(600, LargeFrame);
        yield return new("battle.frame.largest", frames.At(0.5), "ms", "≤ 7");
        yield return new("battle.frame.largest.99", frames.At(0.99), "ms", "≤ 12");
    }
}
