/*
 * Starts a new game for each of twelve heroes, fills the field with soldiers, fires the hero's
 * attack twice and times the frames after each shot. Both entry points share one runner and differ
 * only in the attack and the seconds measured. Results are yielded lazily, so a hero's game is
 * disposed only when the caller asks for the next figure.
 */
using Shanmen.Engine;
using Shanmen.Game;
using Shanmen.Game.Battle;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>
/// Frames while each hero's energy skill or stunt shows, in a field full of soldiers. The first time, its images are made.
/// </summary>
static class SkillBench
{
    const int Soldiers = 40;

    public static IEnumerable<Figure> Energy() => Run("skill", hero => hero.UseSkill(), seconds: 8);
    public static IEnumerable<Figure> Stunts() => Run("stunt", hero => hero.StuntAttack(), seconds: 13);

    static IEnumerable<Figure> Run(string name, Action<Hero> fire, int seconds)
    {
        var content = GameStart.LoadContent();
        for (var hero = 1; hero <= 12; hero++)
        {
            using var app = GameStart.Start(content, new AppOptions { Seed = 1 }, GameStart.Main);
            for (var kind = 1; kind <= 8; kind++) GameData.UpgradePlant(kind);
            var player = GameData.PlayerInfo;
            player.GuideTypes.Add(GuideType.StartGameGuide);
            player.HeroListInfo[hero] = new HeroInfoItem { heroID = hero, Grade = 1, starLevel = 1 };
            player.nowHeroID = [hero, 0, 0];

            using var easel = new Easel(app);
            void Frame()
            {
                var there = SoldierManager.Instance.soldierList.Count;
                // One soldier a frame at most, from the second second on; the kinds go round by
                // the count, so 0 gives kind 1, 7 gives 8 and 8 gives 1 again.
                if (there < Soldiers && app.Clock.Time > 1) LevelManager.Instance.CreateSoldier(there % 8 + 1, 1);
                // Refilled before each step, so that damage doesn't add up over the frames and end
                // the fight.
                if (LevelManager.Instance.enemy is { IsDie: false } enemy) enemy.HP = enemy.MaxHp;
                app.Step(1 / 60.0);
                easel.Draw();
            }
            // 900 frames are 15 seconds of game time, left unmeasured so that the field can fill
            // first.
            for (var i = 0; i < 900; i++) Frame();
            var deployed = LevelManager.Instance.heros[hero];
            fire(deployed);
            var first = Measure.Times(seconds * 60, Frame);
            fire(deployed);
            var second = Measure.Times(seconds * 60, Frame);
            yield return new($"{name}.{hero:00}.99", second.At(0.99), "ms", "≤ 10");
            yield return new($"{name}.{hero:00}.first.slowest", first.At(1), "ms", "");
            yield return new($"{name}.{hero:00}.first.99", first.At(0.99), "ms", "≤ 10");
        }
    }
}
