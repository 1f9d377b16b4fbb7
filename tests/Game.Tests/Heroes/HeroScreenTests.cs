using System.Numerics;

namespace Shanmen.Game.Tests;

public sealed class HeroScreenTests
{
    static PlayerInfo Player => GameData.PlayerInfo;

    [Theory]
    [InlineData("attributeBtn", "UIHeroAttributePop")]
    [InlineData("heroStarUpBtn", "UIHeroUpStarPop")]
    public void ATapOnTheValuesExplainsThem(string opener, string pop)
    {
        using var game = HeroGame.Open();
        game.TapAndWait($"UIHeroPanel/{opener}", $"{pop}/attrubuteTips");
        Assert.True(game.Shows($"{pop}/closeTipsBtn"));
    }

    [Fact]
    public void AVisitPutsTheirPointOutUntilSomethingNewComes()
    {
        using var game = new TestGame(player: MidGame.Fill);
        game.Run(1);
        UIManager.Instance.HideAllPopUp();
        GameData.AddHeroUpLevelDebris(1000);
        Assert.True(game.Shows("UIMainPanel/hero/RedPoint"));
        game.Tap("UIMainPanel/hero");
        Assert.False(game.Shows("UIMainPanel/hero/RedPoint"));
        game.Tap("UIMainPanel/battle");
        Assert.False(game.Shows("UIMainPanel/hero/RedPoint"));
        GameData.AddHeroUpLevelDebris(1);
        Assert.True(game.Shows("UIMainPanel/hero/RedPoint"));
    }

    /// <summary>Both of the first two pay less where they stand.</summary>
    [Fact]
    public void TheLineUpNamesThePricesThatTheBattleAsks()
    {
        using var game = HeroGame.Open(static player => player.nowHeroID = [10, 8, 5]);
        var named = game.Find("UIHeroPanel")!.All<HeroSlot>().Select(static slot => slot.Node.Seek("energyText")!.Get<Label>()!.Text);
        var asked = UIGamePanel.Instance.Node.All<UIGameSkillItem>().Select(static item => item.Node.Seek("expend")!.Get<Label>()!.Text);
        Assert.Equal(["12", "22", "25"], named);
        Assert.Equal(named, asked);
    }

    [Fact]
    public void HeroesTurnInTheOrderInWhichTheyCameAndOnlyOneStays()
    {
        using var game = HeroGame.Open(static player => player.nowHeroID = [0, 10, 5]);
        Assert.Equal(10, HeroGame.Shown);
        var seen = new List<int>();
        for (var i = 0; i < 50; i++)
        {
            game.Tap("UIHeroPanel/rightBtn");
            seen.Add(HeroGame.Shown);
        }
        Assert.Equal([4, 3, 8, 2, 6, 7, 9, 11, 12, 5, 1, 10], seen[..12]);
        game.Run(0.3);
        var figure = Assert.Single(game.Find("UIHeroPanel/heroPos")!.All<HeroShow>(), static show => show.Active);
        var hero = KnownHero.Of(3).Row;
        Assert.Equal((hero.PrefabName, 0, hero.Name), (figure.Figure.Drawing, figure.Node.X, game.Text("UIHeroPanel/heroName")));

        var middle = GuideView.MiddleOf(game.Find("UIHeroPanel/swipe")!);
        game.Drag(middle, middle + new Vector2(120, 0));
        game.Run(0.3);
        Assert.Equal((3, 0), (HeroGame.Shown, figure.Node.X));
        game.Drag(middle, middle + new Vector2(121, 0));
        Assert.Equal(4, HeroGame.Shown);
    }

    [Fact]
    public void BooksBuyLevelsUpToTheCapAndTheBlowsGrowByWhatThePageSays()
    {
        var cap = 0;
        using var game = HeroGame.Open(player =>
        {
            player.nowHeroID = [10, 0, 0];
            cap = StaticData.GetHeroMaxLevel(10, 0);
            player.HeroListInfo[10].Grade = cap - 1;
            player.HeroUpLevelDebris = GameData.UpLevelCost(cap - 1) - 1;
        });
        game.Tap("UIHeroPanel/heroLevelUpBtn");
        Assert.Equal("材料不足，击败bosss获得材料！", game.ReadToast());
        GameData.AddHeroUpLevelDebris(1);
        Assert.True(game.Shows("UIHeroPanel/upLevelRedPoint"));

        var before = FightGame.Runner.heros[10].attack;
        game.TapAndWait("UIHeroPanel/heroLevelUpBtn");
        var after = FightGame.Runner.heros[10].attack;
        Assert.Equal((cap, 0, 1), (Player.HeroListInfo[10].Grade, Player.HeroUpLevelDebris, Player.DayReward_UpHeroLevel));
        Assert.Equal($"攻击力+{after - before}%", game.Text("UIHeroPanel/UpLevelTips"));
        Assert.Equal($"{after}%", game.Text("UIHeroPanel/attack/nextText"));
        // Not before he pauses: it would take the taps that buy the next levels.
        Assert.False(game.Shows("UIHeroTrickInfoPop"));
        game.Run(1);
        Assert.Equal(StaticData.GetInfo<Skill4Info>(10)!.Name, game.Text("UIHeroTrickInfoPop/trickName"));
        game.TapAndWait("UIHeroTrickInfoPop/useBtn");

        GameData.AddHeroUpLevelDebris(100);
        game.Tap("UIHeroPanel/heroLevelUpBtn");
        Assert.Equal(("升星后可突破当前等级上限", 100), (game.ReadToast(), Player.HeroUpLevelDebris));
    }

    [Fact]
    public void EachLevelStrengthensAHero()
    {
        using var game = HeroGame.Open(static player =>
        {
            player.nowHeroID = [10, 0, 0];
            player.HeroListInfo[10].Grade = 9;
            player.HeroUpLevelDebris = 1000;
        });
        int Attack() => int.Parse(game.Text("UIHeroPanel/attack/nextText")[..^1]);
        for (var taps = 0; taps < 5; taps++)
        {
            var before = Attack();
            game.Tap("UIHeroPanel/heroLevelUpBtn");
            Assert.Equal((before + 1, "攻击力+1%"), (Attack(), game.Text("UIHeroPanel/UpLevelTips")));
        }
    }

    [Fact]
    public void TheLineUpChangesTheRunningBattleAndTakesNobodyTwiceOrUnowned()
    {
        using var game = HeroGame.Open();
        game.TapAndWait("UIHeroPanel/enterBtn");
        Assert.Equal([0, 1, 10], Player.nowHeroID);

        game.TapAndWait("UIHeroPanel/enterBtn");
        Assert.Equal(("上阵", "替换"), (game.Text("slot1/battleArray"), game.Text("slot2/battleArray")));
        game.TapAndWait("slot2/battleArray");
        Assert.Equal([0, 5, 10], Player.nowHeroID);

        game.TapAndWait("slot1/upHeroBtn");
        game.Tap("UIHeroListPop/" + KnownHero.Of(12).Row.PrefabName);
        Assert.StartsWith("尚未解锁", game.ReadToast());
        game.TapAndWait("UIHeroListPop/" + KnownHero.Of(10).Row.PrefabName);
        Assert.Equal([10, 5, 0], Player.nowHeroID);
        Assert.Equal([5, 10], FightGame.Runner.heros.Keys.Order());

        // The last owned hero's neighbour isn't owned: the choice must not pass on to him.
        game.TurnTo(8);
        game.TapAndWait("UIHeroPanel/enterBtn");
        game.TapAndWait("UIHeroPanel/rightBtn");
        Assert.False(game.Shows("UIHeroPanel/battleArray") || game.Shows("UIHeroPanel/enterBtn"));
        game.Tap("UIHeroPanel/unLockBtn");
        Assert.Equal(("抽签解锁新侠客", true), (game.ReadToast(), game.Shows("UIStorePanel")));
    }

    [Fact]
    public void ALockedPlaceOnlySaysWhenItOpens()
    {
        using var game = HeroGame.Open(static player => player.nowHeroID = [0, 0, 0]);
        Player.FunctionTypes.Remove(FunctionType.HeroPos3);
        Player.Level = Player.MaxLevel = FightGame.OpensAt(FunctionType.HeroPos3) - 1;
        game.TapAndWait("UIHeroPanel/enterBtn");
        Assert.Equal((true, false), (game.Shows("slot2/battleArray"), game.Shows("slot3/battleArray")));
        game.Tap("slot3/lockBtn");
        Assert.Equal($"到达{FightGame.OpensAt(FunctionType.HeroPos3)}级解锁", game.ReadToast());
    }

    [Fact]
    public void AStarCostsFragmentsAndBringsWhatWasPreviewed()
    {
        var price = 0;
        using var game = HeroGame.Open(player => player.HeroUpStarDebris[5] = (price = GameData.NextStarPrice(5)!.Value) - 1);
        game.TapAndWait("UIHeroPanel/heroStarUpBtn");
        game.Tap("UIHeroUpStarPop/upStarBtn");
        Assert.StartsWith("侠客碎片不足", game.ReadToast());

        var attack = game.Find("UIHeroUpStarPop/rows")!.Find<ValueRow>()!;
        var promised = attack.Last.Text;
        var full = 100 * StaticData.GetInfo<HeroGradeInfo_1>(5)!.Attack_cz_max;
        Assert.Equal((float)FightGame.Runner.heros[5].attack / full, attack.Bar!.Value, 0.001);
        Assert.Equal(Tools.ToFloat(promised) / full, attack.Bar.Next, 0.001);

        GameData.AddHeroUpStarDebris(5, 1);
        game.Tap("UIHeroUpStarPop/upStarBtn");
        Assert.Equal((4, 0), (Player.HeroListInfo[5].starLevel, Player.HeroUpStarDebris[5]));
        Assert.Equal(promised, $"{FightGame.Runner.heros[5].attack}%");
        var figure = game.Find("UIHeroStarUpPop/heroPos")!.Get<HeroShow>()!.Figure;
        game.Run(0.9);
        Assert.Equal(Color.Black, figure.Tint);
        game.Run(1.6);
        Assert.Equal((Color.White, false), (figure.Tint, game.Shows("UIHeroStarUpPop/close")));
        game.Run(0.2);
        game.Tap("UIHeroStarUpPop/close");
        Assert.Equal(promised, game.Text("UIHeroPanel/attack/nextText"));
    }

    [Fact]
    public void ABondRaisesItsPillarAndEveryBlowAndIsToldOnceAlsoWhenThePlayerTurnsAway()
    {
        using var game = HeroGame.Open(static _ => GameData.UnlockNewHero(2));
        var first = StaticData.GetInfo<JiBanList>(1)!;
        var second = StaticData.GetInfo<JiBanList>(2)!;
        game.TapAndWait("UIHeroPanel/bondsTab");
        game.TurnTo(first.HeroID);
        var pillar = game.Find("UIHeroPanel/nearLeft/shaft")!;
        var ingots = GameData.Diamond;
        var blow = (double)FightGame.Runner.heros[5].GetAttackDamage();
        Assert.True(pillar.Y < 0);

        game.Tap("UIHeroPanel/makeBtn");
        Assert.Equal(ingots - first.Cost, GameData.Diamond);
        Assert.Equal(1 + Tools.ToFloat(first.parameter1) / 100, (double)FightGame.Runner.heros[5].GetAttackDamage() / blow, 0.005);
        game.Run(1.8);
        Assert.Equal((Vector2.Zero, false), (pillar.Position, game.Shows("UIJibanGetPop")));
        game.TapAndWait("UIHeroPanel/infoTab");
        Assert.Equal(first.Name, game.Text("UIJibanGetPop/jibanName"));
        game.TapAndWait("UIJibanGetPop/yesBtn", "UIHeroPanel/bondsTab");

        game.TapAndWait("UIHeroPanel/makeBtn");
        game.TapAndWait("UIHeroPanel/jibanRightBtn");
        Assert.Equal(second.Name, game.Text("UIJibanGetPop/jibanName"));
        game.TapAndWait("UIJibanGetPop/yesBtn");
        game.Run(2);
        Assert.False(game.Shows("UIJibanGetPop"));
        Assert.True(game.Find("UIHeroPanel/nearRight/shaft")!.Y < 0);
        Assert.Equal([1, 2], Player.UnLockJibanList);
    }

    [Fact]
    public void TheLastBondPutsOutItsPointsAndIsToldWhenAPlayerWhoHasLeftIsBack()
    {
        const int Last = 2;
        using var game = HeroGame.Open(static player =>
            player.UnLockJibanList = [.. from bond in StaticData.Rows<JiBanList>() where bond.ID != Last && bond.CanBeMade()
                select bond.ID]);
        game.TapAndWait("UIHeroPanel/bondsTab");
        Assert.Equal((false, true), (game.Shows("UIHeroPanel/leftRedPoint"), game.Shows("UIHeroPanel/rightRedPoint")));
        game.TapAndWait("UIHeroPanel/jibanRightBtn");
        Assert.True(game.Shows("UIHeroPanel/JibanRedPoint"));
        game.Tap("UIHeroPanel/makeBtn");
        Assert.False(game.Shows("UIHeroPanel/JibanRedPoint"));
        game.Tap("UIMainPanel/battle");
        game.Run(4);
        Assert.False(game.Shows("UIJibanGetPop"));
        game.TapAndWait("UIMainPanel/hero", "UIHeroPanel/bondsTab");
        Assert.Equal(StaticData.GetInfo<JiBanList>(Last)!.Name, game.Text("UIJibanGetPop/jibanName"));
    }

    [Fact]
    public void ATechniqueIsDrawnAsFarAsTheLevelAllowsAndSwapsWithTheOneInASlot()
    {
        using var game = HeroGame.Open(static player =>
            player.ExtractableCount = StaticData.GetInfo<WorldLvInfo>(GameData.Lv)!.Skill_t - 1);
        game.TapAndWait("UIHeroPanel/techniquesTab");
        var ingots = GameData.Diamond;
        game.TapAndWait("UIHeroPanel/getNewTrickBtn");
        game.TapAndWait("UIHeroGetTrickTip/GetTrickBtn");
        game.TapAndWait("UIHeroGetTrickPanel/sureGetBtn");
        var drawn = Assert.Single(Player.HeroTrickListUnuse);
        game.TapAndWait("UIHeroPanel/getNewTrickBtn");
        game.TapAndWait("UIHeroGetTrickTip/GetTrickBtn");
        Assert.Equal("请先提升等级再来抽取内功", game.Text("UIHeroGetTrickTip/tipsText"));
        Assert.Equal(ingots - Techniques.Price, GameData.Diamond);
        game.TapAndWait("UIHeroGetTrickTip/closeBtn");

        var other = drawn % 12 + 1;
        GameData.AddOneTrickDic(other);
        foreach (var placed in (int[])[drawn, other])
        {
            game.TapAndWait("UIHeroPanel/trickListParent/SkillButton");
            game.TapAndWait("UIHeroTrickInfoPop/placeBtn");
            game.TapAndWait("UIHeroPanel/slot2");
            Assert.Equal([0, placed, 0], Player.HeroTrickListUsed);
        }
        Assert.Equal([drawn], Player.HeroTrickListUnuse);
    }

    [Fact]
    public void EquipmentIsWornAndGainsItsOneStar()
    {
        using var game = HeroGame.Open();
        game.TapAndWait("UIHeroPanel/techniquesTab");
        game.TapAndWait("UIHeroPanel/AddImage");
        foreach (var worn in (int[])[1, 0, 1])
        {
            game.TapAndWait("UIHeroEqListPop/wearBtn");
            Assert.Equal(worn, Player.HeroEquipList[0].UsedID);
        }
        game.TapAndWait("UIHeroEqListPop/closeBtn");
        game.TapAndWait("UIHeroPanel/EquipInfo");
        game.TapAndWait("UIHeroEquipInfoPop/starUpBtn");
        var left = Player.Horcrux_arms - HeroEquip.Of(1).Row.Patch_use1;
        game.TapAndWait("UIHeroEquipUpStarPop/starUpBtn");
        game.Tap("UIHeroEquipUpStarPop/starUpBtn");
        Assert.Equal("获取高阶装备可升至更高星级！", game.ReadToast());
        Assert.Equal((1, left), (HeroEquip.Of(1).Owned.starLevel, Player.Horcrux_arms));
        game.TapAndWait("UIHeroEquipUpStarPop/closeBtn");
        Assert.Equal("已满星", game.Text("UIHeroEquipInfoPop/starUpBtn/lead"));
    }

    [Fact]
    public void ALongPressInTheSkillBarExplainsThatStunt()
    {
        using var game = HeroGame.Open();
        game.TapAndWait("UIMainPanel/battle");
        var place = GuideView.MiddleOf(UIGamePanel.Instance.gameSkillPanel.skillItemList[1].btn.Node);
        game.App.Input.Send(PointerPhase.Down, place);
        game.Run(1.5);
        Assert.Equal(StaticData.GetInfo<SkillInfo>(1)!.Name, game.Text("UIHeroTrickInfoPop/trickName"));
    }

    /// <summary>The tables' texts are formats, and a hero who isn't owned has no record to read.</summary>
    [Fact]
    public void EveryHerosSkillsAndValuesCanBeRead()
    {
        using var game = HeroGame.Open();
        foreach (var _ in KnownHero.All)
        {
            foreach (var button in (string[])["juejiBtn", "skillBtn", "puGongBtn", "beiDongBtn"])
            {
                game.TapAndWait("UIHeroPanel/" + button);
                Assert.DoesNotContain('{', game.Text("UIHeroTrickInfoPop/desText"));
                game.Tap("UIHeroTrickInfoPop/useBtn");
            }
            game.TapAndWait("UIHeroPanel/moreInfoBtn");
            Assert.NotEqual("0", game.Text("UIHeroDataPop/powerTextMesh/number"));
            game.Tap("UIHeroDataPop/closeBtn");
            game.Tap("UIHeroPanel/leftBtn");
        }
    }
}
