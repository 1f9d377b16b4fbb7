/*
 * Exercises the battle page as a whole: scrolling between field and workshops, play that goes on
 * behind another module, the folding column of buttons and random handling. A plain full-screen
 * page stands in front where a module is needed, so that taps are held off the field while the
 * fight continues. Most checks compare a state noted before an action with the one after it, such
 * as heights, health, gold or the number of events. Texts and announcements are allowed to lag
 * behind while the page is covered but must be right after the return.
 */
using System.Numerics;
using static Shanmen.Game.Tests.FightGame;

namespace Shanmen.Game.Tests;

public class PageTests
{
    static UIGamePanel Page => UIGamePanel.Instance;

    /// <summary>Stands for a module: a full screen that swallows every tap.</summary>
    sealed class FullPage : UIBase;

    /// <summary>
    /// Stretches the page over the whole layer and registers it. The registration has to come
    /// before the main panel is asked to open the page by its type.
    /// </summary>
    static void PlaceFullPage()
    {
        var page = UIManager.Instance.Root!.LayerOf(UIType.Normal).Add(nameof(FullPage));
        page.AnchorMin = Vector2.Zero;
        page.AnchorMax = Vector2.One;
        // Takes the taps that would otherwise reach the field underneath.
        page.Add<TouchArea>();
        page.Add<FullPage>().Layer = UIType.Normal;
        UIManager.Instance.Register(page.Get<FullPage>()!);
    }

    [Fact]
    public void TheFieldStaysInViewAboveTheWorkshops()
    {
        using var game = Start(level: 9);
        GameData.UnlockNewHero(5);
        GameData.ChangeUpHero(5, 0);
        var field = Page.battlePanel.WorldPosition.Y;
        var lines = PlantManage.Instance!.Node.WorldPosition.Y;
        TapEnemy();
        // Scrolls in small steps, a frame each, so that the field is checked all the way and not
        // just at both ends.
        for (var way = 0f; way <= 900; way += 12)
        {
            Page.scrollRect.MoveTo(new(0, way));
            game.Run(1 / 30.0);
            // The field moves along for the first 268 and then stays, while the workshops go the
            // whole way. At 120 both have risen by 120, at 600 the field by 268 and the workshops
            // by 600.
            Assert.Equal(field + Math.Min(way, 268), Page.battlePanel.WorldPosition.Y, 0.01f);
            Assert.Equal(lines + way, PlantManage.Instance.Node.WorldPosition.Y, 0.01f);
        }
        // Taps must hit the enemy where the field now is, not where it was before the scrolling.
        TapEnemy();
        game.Tap("UIGamePanel/skillItemList/btn");
        // The power has gone down, which shows that the tap reached the skill button.
        Assert.True(GameData.PlayerInfo.MagicPower < 100);

        // Dragged back by the field itself.
        game.Drag(new(-100, 300), new(-100, -600));
        game.RunUntil(() => Page.scrollRect.Offset.Y == 0, 5);
        Assert.Equal(field, Page.battlePanel.WorldPosition.Y, 0.01f);
        TapEnemy();

        void TapEnemy()
        {
            game.Run(0.2);
            var before = Runner.enemy!.HP;
            game.Tap(Runner.enemy.Node.WorldPosition + new Vector2(0, 40));
            // A tap takes a tenth of the soldiers' combined harm plus 10: a harm of 250 gives 35.
            Assert.Equal(before - StaticData.GetAllSoldierHarm() / 10 - 10, Runner.enemy.HP);
        }
    }

    [Fact]
    public void WorkshopsOutOfViewGoOnWorkingWithoutBeingDrawn()
    {
        using var game = Start(level: 250);
        for (var kind = 1; kind <= 8; kind++) GameData.UpgradePlant(kind);
        PlantManage.Instance!.UpdateState();
        // Nobody strikes them.
        Runner.isBossEscape = true;
        Runner.enemy!.Recycle();
        Page.scrollRect.MoveTo(Page.scrollRect.Range);
        // Three cycles of the slowest workshop and a second more give each kind time to produce.
        game.Run(3 * PlantManage.Instance.plantItemList.Max(static line => line.CycleTime) + 1);
        // Only the few rows in view may be drawn, yet soldiers of all eight kinds have to be on
        // the field.
        Assert.InRange(PlantManage.Instance.plantItemList.Count(static line => !line.Node.Concealed), 2, 4);
        Assert.Equal(Enumerable.Range(1, 8),
            SoldierManager.Instance.soldierList.Select(static soldier => soldier.soldierID).Distinct().Order());
    }

    [Fact]
    public void WhatOpensBehindAModuleIsAnnouncedInTheBattle()
    {
        // One level before heroes open, so beating this boss is what opens them.
        using var game = Start(level: OpensAt(FunctionType.Hero) - 1);
        PlaceFullPage();
        var modules = UIMainPanel.Instance;
        modules.Open<FullPage>(ModuleType.Forge);
        game.MeetBoss();
        Kill();
        game.Run(0.5);
        // The gold lies on the page although the covered page does not show it.
        Assert.NotEmpty(Page.goldParent.Children);
        Assert.False(game.Shows("goldItem")
            || UIManager.Instance.AllUIs.Values.Any(static screen => screen is { Layer: UIType.PopUp, Active: true }));
        game.Run(3);
        // Reaching the level is not enough: the function opens only with the end of its
        // announcement.
        Assert.False(Features.IsOpen(FunctionType.Hero));

        modules.OpenBattle();
        game.RunUntil(() => game.Shows("UIUnlockPop"), 8, "The announcement");
        game.RunUntil(static () => Features.IsOpen(FunctionType.Hero), 4, "Its end");
    }

    [Fact]
    public void TheBattleGoesOnBehindAModule()
    {
        using var game = Start(level: 2);
        PlaceFullPage();
        var returned = 0;
        // Counts how often the page asks for new functions. Opening the module must not add to it,
        // and the return adds one.
        EventSystem.Register(Const.Event_JudgeUnlockFunction, _ => returned++);
        UIMainPanel.Instance.Open<FullPage>(ModuleType.Forge);
        var hp = Runner.enemy!.HP;
        var wave = GameData.PlayerInfo.Wave;
        var exp = GameData.PlayerInfo.Exp;
        var gold = Page.gold.Text;
        game.Tap(Runner.enemy.Node.WorldPosition + new Vector2(0, 40));
        // The full page has swallowed the tap, so the health is unchanged.
        Assert.Equal(hp, Runner.enemy.HP);
        for (var kills = 0; kills < 3; kills++)
        {
            Kill();
            game.Run(2);
        }
        Assert.Equal(wave + 3, GameData.PlayerInfo.Wave);
        Assert.True(GameData.PlayerInfo.Exp > exp);
        Assert.False(game.Shows("UIGamePanel"));

        game.Tap("UIMainPanel/battle");
        game.Run(0.5);
        Assert.False(game.Shows(nameof(FullPage)));
        // The text noted before leaving must be out of date by now, or the next check would prove
        // nothing about the refresh.
        Assert.NotEqual(gold, game.Text("UIGamePanel/gold"));
        Assert.Equal(GameData.PlayerInfo.Gold, game.Text("UIGamePanel/gold"));
        Assert.Equal((ModuleType.Battle, 1), (UIMainPanel.Module, returned));
    }

    [Fact]
    public void TheColumnFoldsToOneButtonAndTellsThatSomethingWaits()
    {
        using var game = Start(level: 2);
        Page.SetShouChongBtn(false);
        // A single button needs neither the plate nor the switch to fold it.
        Page.btnItems[0].Active = true;
        Page.UpdateAccessSize(false);
        Assert.False(game.Shows("UIGamePanel/accessPlate") || game.Shows("UIGamePanel/switchBtn"));
        Page.btnItems[1].Active = Page.btnItems[5].Active = true;
        Page.UpdateAccessSize(false);
        Assert.Equal(184, Page.access.Size.Y);

        // The button with the dot is hidden by the folding, so the dot has to appear on the group.
        Page.mapBtn.Node.Child("RedPoint")!.Active = true;
        game.Tap("UIGamePanel/switchBtn");
        game.Run(0.3);
        Assert.Equal(68, Page.access.Size.Y);
        Assert.True(game.Shows("UIGamePanel/groupRedPoint"));

        // New prestige buffs unfold it again.
        GameData.PlayerInfo.ArenaInfo.needShow = true;
        game.Tap("UIGamePanel/switchBtn");
        game.Run(0.3);
        Assert.Equal(184, Page.access.Size.Y);
        Assert.True(game.Shows("UIGamePanel/rankBuffBtn/RedPoint"));
        // Unfolding hands the mark over to the button itself and uses up the request to show it.
        Assert.False(game.Shows("UIGamePanel/groupRedPoint") || GameData.PlayerInfo.ArenaInfo.needShow);

        // An achievement that is reached while it is folded shows at once.
        Page.mapBtn.Node.Child("RedPoint")!.Active = false;
        Page.MarkRankBuffsSeen();
        game.Tap("UIGamePanel/switchBtn");
        Assert.False(game.Shows("UIGamePanel/groupRedPoint"));
        GameData.AddOpenAllBoxCount(1000);
        Assert.True(game.Shows("UIGamePanel/groupRedPoint"));
    }

    /// <summary>Taps, drags and turns of the wheel all over the page, while the window changes its size and is put away.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NothingThatAHandDoesBreaksThePage(int seed)
    {
        // The seed goes to the game as well as to the hand, so a failing run can be repeated with
        // the same number.
        using var game = Start(level: 9, best: 30, seed);
        var random = new Random(seed);
        GameData.UnlockNewHero(5);
        GameData.ChangeUpHero(5, 0);
        // A point on a page of 750 by 1334 whose middle is zero.
        Vector2 Somewhere() => new(random.Next(-375, 375), random.Next(-667, 667));
        for (var i = 0; i < 900; i++)
        {
            // Cases 0 to 4 make up 5 of the 40 values, so about seven of eight actions are taps.
            switch (random.Next(40))
            {
                case 0: game.Drag(Somewhere(), Somewhere(), 4); break;
                case 1: game.App.Input.Send(PointerPhase.Wheel, Somewhere(), random.Next(-3, 4)); break;
                // Draws the page at 0.4 to 1.4 of its size, in place of a window being resized.
                case 2: game.Picture(0.4f + random.NextSingle()).Dispose(); break;
                case 3:
                    game.App.LoseFocus();
                    game.App.RegainFocus(random.Next(100));
                    break;
                case 4: Runner.enemy?.Hit(Runner.enemy.HP); break;
                default: game.Tap(Somewhere()); break;
            }
        }

        // The random actions may have left the page anywhere, so it is brought back to the battle,
        // unscrolled and uncovered, before the last tap.
        Page.scrollRect.MoveTo(Vector2.Zero);
        UIManager.Instance.HideAllPopUp();
        UIMainPanel.Instance.OpenBattle();
        // Waits for an enemy that is there and not already dying, since one of the actions may
        // have just killed the last.
        game.RunUntil(() => Runner.enemy is { IsDie: false }, 6, "The next enemy");
        game.Run(0.3);
        // What happened behind a module is told on his return.
        UIManager.Instance.HideAllPopUp();
        var hp = Runner.enemy!.HP;
        game.Tap(Runner.enemy.Node.WorldPosition + new Vector2(0, 40));
        // The message names what lies under the pointer, which tells what was in the way if the
        // enemy was not hit.
        Assert.True(Runner.enemy.HP < hp, $"The tap met {game.App.Input.At(game.App.Input.Pointer)}.");
    }
}
