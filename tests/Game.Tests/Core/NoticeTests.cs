/*
 * Checks what comes up over a screen by itself: hints with an action to follow, announcements that
 * wait their turn, the finger that points at a button, and things that fly to a goal. Actions
 * write into a log or raise a counter, so the tests can tell whether they ran, how often and in
 * which order.
 */
using System.Numerics;

namespace Shanmen.Game.Tests;

public class NoticeTests
{
    [Fact]
    public void AClosedHintLeadsOn()
    {
        using var game = new TestGame();
        var log = new List<string>();
        var hint = UIManager.Instance.ShowPopUp<UIHintPanel>();
        hint.Hint(UIHintPanel.hintStr5, 50);
        Assert.Contains("不得超过 50元", game.Text("UIHintPanel/hint"));
        // The action notes whether the hint is still active, and "shown False" proves that it runs
        // after the closing.
        hint.Hint("登录失败，请稍后重试", () => log.Add("shown " + hint.Active));
        game.Run(0.5);
        game.Tap("UIHintPanel/close");
        // A hint without an action must drop the one before, or this closing would log a second
        // time.
        hint.Hint("微信登录失败");
        game.Tap("UIHintPanel/close");

        UIManager.Instance.ShowPopUp<UIHintGoPanel>().Hint("元宝不足", "前往", () => log.Add("go"));
        game.Run(0.5);
        game.Tap("UIHintGoPanel/closeBtn");
        // Closing by the cross ran nothing but keeps the action, so the confirmation after a
        // second showing logs the only "go".
        UIManager.Instance.GetBase<UIHintGoPanel>()!.Show();
        game.Run(0.5);
        game.Tap("UIHintGoPanel/confirm");

        UIManager.Instance.ShowPopUp<Dungeons.UIEctypeJumpPop>().Init(() => log.Add("yes"));
        game.Run(0.5);
        game.Tap("UIEctypeJumpPop/noBtn");
        Assert.Equal(["shown False", "go"], log);
    }

    [Fact]
    public void NothingOpensOverANoticeBeforeItIsClosed()
    {
        using var game = new TestGame();
        GameData.Tell("存档已损坏");
        game.Run(1);
        // Asked for while the notice is open: it has to wait, even for five seconds, and come by
        // itself after the closing.
        UIUnlockSkillPop.Announce(StaticData.Rows<SoldierSkillInfo>()[0]);
        game.Run(5);
        Assert.False(game.Shows("UIUnlockSkillPop"));
        game.Tap("UIHintPanel/close");
        game.RunUntil(() => game.Shows("UIUnlockSkillPop"), 5, "What has waited");
    }

    [Fact]
    public void TheFingerGoesWithTheFirstTap()
    {
        using var game = new TestGame();
        var clicks = 0;
        var button = Templates.Make("Button", SceneManager.Instance.Current)!.Get<Button>()!;
        button.Clicked += () => clicks++;
        Templates.Make(Const.Prefab + Const.UI + "FingerTips/UIFingerTips", button.Node)!.Get<UIFingerTips>()!.SetFinger(button);
        game.Run(1.3);
        game.Tap(Vector2.Zero);
        Assert.False(game.Shows("UIFingerTips"));
        // Two clicks in all: the tap that removed the finger reached the button as well, and the
        // button still works without it.
        game.Tap(Vector2.Zero);
        Assert.Equal(2, clicks);

        Templates.Make(Const.Prefab + Const.UI + "FingerTips/UIFingerTips", button.Node)!.Get<UIFingerTips>()!.SetFinger(button);
        // Hiding the button takes the finger away for good; showing the button again must not
        // bring it back.
        button.Active = false;
        game.Run(0.1);
        button.Active = true;
        Assert.False(game.Shows("UIFingerTips"));
    }

    [Fact]
    public void WhatFliesArrivesOneByOneAndIsTakenBack()
    {
        using var game = new TestGame();
        var parent = SceneManager.Instance.Current;
        var arrived = 0;
        FlyingThings.Fly(parent, new(-100, 0), new(200, 300), "goldItem", 8, 0.5f, () => arrived++);
        // The items set off one after another, so they also land apart: none by 0.9 s, some but
        // not all by 1.0 s, all eight by 1.3 s. By then each is back in the pool.
        game.Run(0.9);
        Assert.Equal(0, arrived);
        Assert.Equal(8, ObjectPool.Instance!.GetSubPoolActive("goldItem")!.Count);
        game.Run(0.1);
        Assert.InRange(arrived, 1, 7);
        game.Run(0.3);
        Assert.Equal(8, arrived);
        Assert.Empty(ObjectPool.Instance.GetSubPoolActive("goldItem")!);
    }
}
