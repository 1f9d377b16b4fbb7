/*
 * Fires each skill and stunt there is, cuts it off at a random moment in one of four ways, and
 * checks that hero and field come back to what they were. The measure is a count of pooled
 * objects, timers, enemies and soldiers, taken before the first skill and compared after each cut.
 * All cuts for a hero run in one game, so every round has to clear the field and restore the
 * production of soldiers for the next. A second test makes sure that a stroke already sent off
 * isn't lost with its skill.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

/// <summary>Skills and stunts that are cut off at any moment leave nothing behind.</summary>
public class SkillCutTests
{
    public static TheoryData<int, bool> All()
    {
        var all = new TheoryData<int, bool>();
        for (var id = 1; id <= 12; id++)
        {
            // Heroes without a skill or a stunt are left out, so a new one is tested as soon as it
            // exists.
            if (HeroSkill.Of(id) is not null) all.Add(id, false);
            if (HeroStuntAttack.Of(id) is not null) all.Add(id, true);
        }
        return all;
    }

    [Theory, MemberData(nameof(All))]
    public void NothingIsLeftOfASkillThatIsCutOff(int id, bool isStunt)
    {
        using var game = Start(level: 250, seed: id);
        for (var kind = 1; kind <= 8; kind++) GameData.UpgradePlant(kind);
        game.Run(3);
        // Taken with an empty line-up and after the game has settled. Whatever differs from it
        // later was left by the skill.
        var before = WhatIsThere(game);
        var player = GameData.PlayerInfo;
        var soldiers = player.SoldierList;
        // Seeded with the hero's id, so a failure comes back at the same moments in the next run.
        var random = new Random(id);
        var cuts = new (string Name, Action<Hero> Cut)[]
        {
            ("the other kind", hero => Fire(hero, !isStunt)),
            ("another line-up", _ => LineUp()),
            ("the enemy's death", _ => Kill()),
            ("a dungeon", _ =>
            {
                Runner.Cut(LevelMode.Turbulent);
                game.Run(0.5);
                Runner.Cut(LevelMode.Level);
            }),
        };
        foreach (var (name, cut) in cuts)
            for (var time = 0; time < 3; time++)
            {
                // Up to 5 s, and 0.8 s more below, so the cut falls between 0.8 and 5.8 s after
                // the start.
                var moment = random.NextDouble() * 5;
                LineUp(id);
                // Kinds 1 to 8 and then kind 1 again, so that a skill finds soldiers of all these
                // kinds.
                for (var i = 0; i < 9; i++) Runner.CreateSoldier(i % 8 + 1, 1);
                foreach (var soldier in SoldierManager.Instance.soldierList) soldier.SetHp(BigInteger.Pow(10, 30));
                game.Run(4);
                Fire(Runner.heros[id], isStunt);
                game.Run(0.8 + moment);
                cut(Runner.heros[id]);

                var where = $"Cut off by {name} after {moment:0.00} s";
                // Another line-up has already sent the hero away; then only the field is left to
                // check.
                if (Runner.heros.TryGetValue(id, out var hero))
                {
                    // Also stops when this hero object is gone, as a cut may put another in its
                    // place.
                    game.RunUntil(() => !hero.Alive || !(hero.isUseSkill || hero.isReadyStuntSkill), 25,
                        $"{where}: the end of what he does");
                    game.Run(1.5);
                    // Looked up anew, because the one who was cut off may no longer be the one who
                    // stands there.
                    hero = Runner.heros[id];
                    Assert.True(Vector2.Distance(hero.Home, hero.Node.WorldPosition) < 0.1f && hero.Node.Scale == Vector2.One,
                        $"{where}: the hero stands elsewhere.");
                    Assert.False(hero.anim.IsLeft || hero.isLoopSkill || hero.isLoopStuntSkill || !hero.anim.Running || hero.Node.Alpha < 1
                        || hero.anim.Figure.Speed != 1,
                        $"{where}: the hero isn't himself.");
                    LineUp();
                }
                Assert.False(Runner.lingboWeiBuDebuff || Runner.songBuff is not null, $"{where}: the field is still under a spell.");
                // Nobody new comes meanwhile.
                player.SoldierList = [];
                SoldierManager.Instance.RecycleAll();
                // Effects may take up to 12 s to run out by themselves; the loop ends as soon as
                // the counts agree.
                for (var i = 0; i < 12 && WhatIsThere(game) != before; i++) game.Run(1);
                Assert.True(WhatIsThere(game) == before,
                    $"{where}: objects, tasks, enemies and soldiers were {before} and are {WhatIsThere(game)}.");
                // Without this the next round would play without its workshops.
                player.SoldierList = soldiers;
            }
    }

    [Theory]
    [InlineData(1, "xk_attack1")]
    [InlineData(5, "xk5_attack1")]
    [InlineData(8, "xk8_attack1")]
    public void AStrokeUnderWayStillLands(int id, string sentOff)
    {
        using var game = Start(level: 250);
        LineUp(id);
        var hero = Runner.heros[id];
        hero.UseSkill();
        // The sound tells that the stroke is on its way; breaking the skill earlier would test
        // nothing.
        game.RunUntil(() => game.Heard(sentOff) > 0, 3, "The first stroke");
        hero.BreakSkill();
        // He throws nothing else meanwhile.
        hero.targetPos = null;
        var hp = Runner.enemy!.HP;
        game.Run(0.6);
        Assert.True(Runner.enemy.HP < hp);
    }

    static (int Objects, int Tasks, int Enemies, int Soldiers) WhatIsThere(TestGame game) =>
        (ObjectPool.Instance!.Out, game.App.Timers.Count, Enemies, Runner.soldierParent.All<Soldier>().Count());

    static void Fire(Hero hero, bool isStunt)
    {
        if (isStunt) hero.StuntAttack();
        else hero.UseSkill();
    }
}
