using System.Numerics;
using Shanmen.Game.Battle;
using Shanmen.Game.Startup;
using SkiaSharp;

namespace Shanmen.Gallery;

/// <summary>
/// Film strips of heroes' skills: the battle page in moments that follow each other, with soldiers of all rows and an
/// enemy who doesn't fall. "skill-05" is the energy skill of the fifth hero, "stunt-05" his stunt attack.
/// </summary>
static class SkillStrips
{
    const int Columns = 4, Heroes = 12, Level = 45;
    const float Scale = 0.6f;
    /// <summary>The beginning is seen closely, what follows in larger steps.</summary>
    const int Close = 8, SkillMoments = 16, StuntMoments = 24;
    const float CloseStep = 0.12f, Step = 0.45f;
    /// <summary>What is seen of the page: the field without what stands above and below it.</summary>
    static readonly SKRect Seen = SKRect.Create(0, 146, 750, 480);

    public static IEnumerable<string> Names =>
        Enumerable.Range(1, Heroes).SelectMany(static hero => new[] { $"skill-{hero:00}", $"stunt-{hero:00}" });

    public static void Draw(Content content, string name)
    {
        var isStunt = name.StartsWith("stunt");
        var id = int.Parse(name[^2..]);
        using var app = GameStart.Start(content, Pages.Options, GameStart.Main);
        var hero = Deploy(app, id, tier: 1 + id % 3);
        Choreography? played = isStunt ? hero.heroStuntAttack : hero.heroSkill;
        if (played is null) return;

        hero.SwitchState(isStunt ? HeroAnimType.StuntAttack : HeroAnimType.Skill);
        if (isStunt) hero.isReadyStuntSkill = true;
        else hero.isUseSkill = true;
        played.UseSkill();
        var moments = isStunt ? StuntMoments : SkillMoments;
        var cell = new Vector2(Seen.Width, Seen.Height) * Scale;
        Output.Picture(name, cell * new Vector2(Columns, moments / Columns), painter =>
        {
            for (var i = 0; i < moments; i++)
            {
                for (var left = i < Close ? CloseStep : Step; left > 0.001f; left -= 1 / 60f) Frame(app);
                var corner = new Vector2(i % Columns, i / Columns) * cell;
                painter.Canvas.Save();
                painter.Canvas.ClipRect(SKRect.Create(corner.X, corner.Y, cell.X, cell.Y));
                painter.DrawPage(painter.Canvas, app.Scene.Root, Scale, corner - new Vector2(Seen.Left, Seen.Top) * Scale);
                painter.Canvas.Restore();
            }
        });
        Output.ExpectNoErrors(app);
    }

    static Hero Deploy(App app, int id, int tier)
    {
        var player = GameData.PlayerInfo;
        player.Level = Level;
        player.MonstersList = [];
        player.GuideTypes.Add(GuideType.StartGameGuide);
        player.HeroListInfo[id] = new HeroInfoItem { heroID = id, Grade = 1, starLevel = 1 };
        for (var kind = 1; kind <= 8; kind++) GameData.UpgradePlant(kind);
        // The new soldiers have brought a gift pack, whose pop would cover the field.
        player.NowShowLiBao = 0;
        player.nowHeroID = [0, 0, 0];
        player.nowHeroID[tier - 1] = id;
        for (var i = 0; i < 60 * 9; i++)
        {
            if (i >= 120 && i % 25 == 0) LevelManager.Instance.CreateSoldier(1 + i / 25 % 8, 1);
            Frame(app);
        }
        // Its window would cover a hero at the third place.
        UIGamePanel.Instance.mission.Node.Alpha = 0;
        return LevelManager.Instance.heros[id];
    }

    /// <summary>One frame, after which everybody is as healthy as before.</summary>
    static void Frame(App app)
    {
        app.Step(1 / 60.0);
        if (LevelManager.Instance.enemy is { IsDie: false } enemy) enemy.HP = enemy.MaxHp;
        foreach (var soldier in SoldierManager.Instance.soldierList)
            if (!soldier.IsDie) soldier.HP = soldier.MaxHp;
    }
}
