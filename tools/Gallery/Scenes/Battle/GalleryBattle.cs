using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Tutorial;

namespace Shanmen.Gallery;

/// <summary>
/// The whole battle page in one of its moments. Buttons of closed features show too, so that their place and look can
/// be judged.
/// </summary>
sealed class GalleryBattle : Component, IGalleryScreen
{
    public enum Moment { Start, Called, Boss, Urgent, Stunt, Beaten, Helped, Scrolled, Taunted }

    public Moment Shows { get; set; }

    static UIGamePanel Screen => UIGamePanel.Instance;

    protected override void Wake()
    {
        GameData.SaveNewPlayerInfo(new(TimeUtil.GetTimeStamp()));
        if (Shows == Moment.Start) return;
        // Every tenth level has a great boss, who shows himself when he is called.
        var level = Shows == Moment.Called ? 30 : 31;
        var player = GameData.PlayerInfo;
        player.Level = player.MaxLevel = level;
        player.Gold = "55900";
        player.MagicPower = 72;
        GameData.Lv = 12;
        player.NowMissionIndex = 36;
        player.GetGoldDoubleTime = TimeUtil.GetTimeStamp() + 765;
        player.GameGetGoldMultiple = 3;
        player.GuideTypes = [.. Enum.GetValues<GuideType>()];
        player.FunctionTypes = [.. Features.Due(player.MaxLevel)];
        GameData.Diamond = 1280;
        player.Exp = 300;
        for (var kind = 1; kind <= 5; kind++)
        {
            GameData.UpgradePlant(kind);
            GameData.UpgradePlant(kind, 61);
        }
        foreach (var (hero, place) in (ReadOnlySpan<(int, int)>)[(1, 1), (3, 2), (8, 0), (4, 1), (5, 2)])
        {
            GameData.UnlockNewHero(hero);
            player.HeroListInfo[hero].Grade = 14 - place * 3;
            player.HeroListInfo[hero].starLevel = 2;
            GameData.ChangeUpHero(hero, place);
        }
        // The new soldiers have brought a gift pack, whose pop would cover the field.
        player.NowShowLiBao = 0;
    }

    public void FillForGallery()
    {
        App.Step(1.6);
        if (Shows == Moment.Start)
        {
            App.Input.Send(PointerPhase.Move, new(0, 249));
            App.Step(0.05);
            Screen.clickHarmBtn.Click();
            return;
        }
        ShowAllButtons();
        if (Shows == Moment.Scrolled)
        {
            Screen.scrollRect.MoveTo(new(0, 700));
            App.Step(12);
            LevelManager.Instance.enemy?.HitBySkill(1234);
            return;
        }
        if (Shows == Moment.Taunted)
        {
            GameData.PlayerInfo.MaxWave = GameData.PlayerInfo.MonstersList.Count + 1;
            Screen.UpdateWave();
            App.Step(0.6);
            Screen.attackBoss.ShowBubble();
            return;
        }
        App.Step(16);
        Screen.attackBoss.ChallengeEvent();
        App.Step(Shows == Moment.Called ? 0.8 : 3);
        var runner = LevelManager.Instance;
        switch (Shows)
        {
            case Moment.Boss:
                Screen.gameSkillPanel.skillItemList[0].UseSkill();
                // He stands it until the picture is taken.
                for (var i = 0; i < 24; i++)
                {
                    runner.enemy!.HP = runner.enemy.MaxHp;
                    App.Step(0.1);
                }
                runner.enemy?.HitBySkill(runner.enemy.MaxHp / 3);
                Screen.helpFlyObject.Active = false;
                break;
            case Moment.Urgent:
                Screen.helpFlyObject.StartFlyHelpObject();
                Screen.helpFlyObject.Node.X = -130;
                runner.bossTime = 4.9f;
                runner.bossCountdown = 5;
                App.Step(0.6);
                break;
            case Moment.Stunt:
                Screen.ShowHeroStuntAttack("stunt-name-5", "frostblade_Show");
                Screen.ShowSkillHint(new(-215, 200), "SkillText_05");
                break;
            case Moment.Helped:
                Screen.helpFlyObject.StartFlyHelpObject();
                UIManager.Instance.ShowPopUp<UIHelpPop>().Node.Seek("videoGetBtn")!.Get<Button>()!.Click();
                App.Step(6);
                break;
            case Moment.Beaten:
                runner.enemy?.Hit(runner.enemy.MaxHp);
                App.Step(0.4);
                break;
        }
    }

    static void ShowAllButtons()
    {
        foreach (var holder in Screen.btnItems) holder.Active = true;
        foreach (var label in (string[])["giftTimeText", "rankBuffTimeText"]) Screen.Node.Seek(label)!.Get<Label>()!.Text = "05:42:10";
        Screen.setBtn.Active = Screen.yueKaJumpBtn.Active = true;
        Screen.UpdateAccessSize(false);
        foreach (var boost in Screen.Node.All<BoostButton>()) boost.Open(true, "");
        Screen.Node.Seek("goldMultiple")!.Active = true;
        foreach (var tab in UIMainPanel.Instance.Node.All<ModuleTab>()) tab.IsOpen = tab.IsReached;
    }
}
