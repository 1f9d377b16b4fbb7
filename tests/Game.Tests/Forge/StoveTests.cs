/*
 * Checks the stove, where a stone is burned to give experience to a piece of gear picked by a
 * wheel. Spin takes a stone through the usual path: the drop opens UIReadyPop, and its AddBtn
 * starts the wheel in UISwichEquipPop. There the player may skip the turning, turn again, or take
 * the piece with sureBtn, which spends the stone. Before that point a way out must give the stone
 * back, and a kill must also undo the turns he used.
 */
using static Shanmen.Game.Tests.ForgeGame;

namespace Shanmen.Game.Tests;

public sealed class StoveTests : TestsOnDisk
{
    /// <summary>
    /// Evaluated anew at each use, so it reflects gear given or raised since the last look.
    /// </summary>
    static IEnumerable<GearPiece> Gear => GearPiece.AllOwned();

    /// <summary>All the experience that a piece has ever got.</summary>
    static int ExpOf(GearPiece piece) =>
        piece.Owned!.Exp + StaticData.Rows<SoldierEquipLvInfo>().Take(piece.Level - 1).Sum(row => row.LvExp);

    /// <summary>
    /// The pointer stands at X = 0, so the nearest card is the winner. The range check fails if the
    /// wheel has stopped between two cards or is still moving.
    /// </summary>
    static GearPiece UnderPointer(TestGame game)
    {
        var card = game.Find("UISwichEquipPop")!.All<GearCard>().MinBy(static card => Math.Abs(card.Node.WorldPosition.X))!.Node;
        Assert.InRange(card.WorldPosition.X, -2, 2);
        return Gear.Single(piece => piece.Name == card.Seek("gearName")!.Get<Label>()!.Text);
    }

    /// <summary>
    /// The slot must hold a stone and the soldier on view must have gear that can grow, or the
    /// wheel does not open.
    /// </summary>
    static void Spin(TestGame game, int slot)
    {
        game.Drop(slot, Stove);
        game.TapAndWait("UIReadyPop/AddBtn");
    }

    /// <summary>
    /// Taking the piece must settle everything in the record at once, so a kill right after it
    /// gives the same result as watching the experience bar to its end.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ThePieceUnderThePointerGetsTheStone(bool isKilled)
    {
        using var game = Open([4, 1, 0, 0], highest: 4, folder: folder);
        Spin(game, 0);
        game.Run(4.4);
        // The wheel stops by itself between these two waits, and the button to take the piece
        // appears only then.
        Assert.False(game.Shows("UISwichEquipPop/sureBtn"));
        game.Run(0.8);
        var winner = UnderPointer(game);
        game.TapAndWait("UISwichEquipPop/sureBtn");
        if (isKilled)
        {
            GameData.SaveDataImmediate(isAsync: false);
            game.KillAndRestart();
            UIManager.Instance.HideAllPopUp();
            game.Tap("UIMainPanel/forge");
        }
        else
        {
            // The card starts from the old level and counts up, reaching the recorded values
            // within 2.5 seconds.
            Assert.StartsWith("Lv.1 ", game.Text("UIForgeBuffSurePop/card/levelText"));
            game.Run(2.5);
            Assert.Equal($"{winner.Owned!.Exp}/{winner.Owned.nextExp}", game.Text("UIForgeBuffSurePop/card/expText"));
            game.TapAndWait("UIForgeBuffSurePop/sureBtn");
        }

        game.AssertStands(0, 1, 0, 0);
        // The winner has the whole experience of a level 4 stone and every other piece has none.
        Assert.All(Gear, piece => Assert.Equal(piece.Name == winner.Name ? Stones.Row(4).Exp : 0, ExpOf(piece)));
        Assert.Equal(winner.IsArms ? (1, 0) : (0, 1), (Player.DayReward_UpSoilderWeapon, Player.DayReward_UpSoilderBody));
        // The stand of the burned stone must be free to take another one.
        game.Drop(1, Stand(0));
        game.AssertStands(1, 0, 0, 0);
    }

    /// <summary>确定 appears where 跳过 stood, and would spend the stone on whatever lies under the pointer.</summary>
    [Fact]
    public void APressOn跳过AsTheWheelStopsDoesNotTakeThePiece()
    {
        using var game = Open([4, 0, 0, 0], highest: 4);
        Spin(game, 0);
        var skip = game.Find("UISwichEquipPop/skipMovingBtn")!;
        // The spot is worked out while the skip button is still there, and both presses below use
        // it.
        var at = GuideView.MiddleOf(skip) + new System.Numerics.Vector2(60, 0);
        game.RunUntil(() => game.Shows("UISwichEquipPop/sureBtn"), 6, "The wheel's stop");
        // The first press comes as the button appears and must be ignored; half a second later the
        // same press takes the piece.
        Press();
        Assert.True(game.Shows("UISwichEquipPop/sureBtn"));
        game.Run(0.5);
        Press();
        Assert.False(game.Shows("UISwichEquipPop/sureBtn"));

        void Press()
        {
            game.App.Input.Send(PointerPhase.Down, at);
            game.App.Input.Send(PointerPhase.Up, at);
            game.Run(0.1);
        }
    }

    /// <summary>
    /// Each case does one merge and one burn, but just one of them is the current mission, so the
    /// count must be 1 and not 2.
    /// </summary>
    [Theory]
    [InlineData("锻造矿石")]
    [InlineData("锻造装备")]
    public void TheMainLineCountsMergingAndBurning(string task)
    {
        using var game = Open([1, 1, 0, 0], highest: 4);
        // Missions count from 1 and FindIndex from 0, hence the added 1.
        GameData.RecordNowMissionIndex(Array.FindIndex([.. StaticData.Rows<MainTaskEarly>()], row => row.MainTaskTypes == task) + 1);
        game.Drop(0, Stand(1));
        Spin(game, 1);
        game.Tap("UISwichEquipPop/skipMovingBtn");
        game.Tap("UISwichEquipPop/sureBtn");
        Assert.Equal(1, Player.NowMissionCount);
    }

    /// <summary>
    /// Three ways to end without spending: closing the first pop-up, hiding the wheel while it
    /// turns, and having no gear for the stove.
    /// </summary>
    [Fact]
    public void AStoneThatIsNotSpentComesBack()
    {
        using var game = Open([4, 0, 0, 0], highest: 4);
        game.Drop(0, Stove);
        game.TapAndWait("UIReadyPop/closeBtn");
        game.AssertStands(4, 0, 0, 0);

        Spin(game, 0);
        UIManager.Instance.HideAllPopUp();
        game.Run(0.4);
        game.AssertStands(4, 0, 0, 0);

        Player.soldierWeaponList.Clear();
        game.Drop(0, Stove);
        Assert.Equal("还没有可强化的装备", game.Toast);
        game.AssertStands(4, 0, 0, 0);
    }

    /// <summary>
    /// While a stone is held over the stove or burning, the merger must not pair it with its twin
    /// in slot 1, and the maker must not fill its stand, though ore is there and the super merge
    /// runs.
    /// </summary>
    [Fact]
    public void TheMachinesLeaveTheStandOfABurningStoneAlone()
    {
        using var game = Open([2, 2, 5, 6], highest: 6, ore: 5);
        game.Tap("UIForgePanel/superAutoComBtn");
        game.Hold(0, over: Stove);
        game.Run(2);
        game.App.Input.Send(PointerPhase.Up, Stove);
        game.Run(0.5);
        game.TapAndWait("UIReadyPop/AddBtn");
        // As when he has gone to the store for ingots.
        Forge.Hide();
        game.Run(6);
        game.Tap("UISwichEquipPop/sureBtn");
        game.Run(2);
        // The stone is spent by now, but its stand stays reserved until the last pop-up closes;
        // then the maker puts a new stone there within 1.2 seconds.
        Assert.Equal([0, 2, 5, 6], Levels);
        game.Tap("UIForgeBuffSurePop/sureBtn");
        game.Run(1.2);
        Assert.Equal([1, 2, 5, 6], Levels);
    }

    [Fact]
    public void OnlyASoldierWithGearThatCanGrowTakesTheStone()
    {
        using var game = Open([4, 0, 0, 0], highest: 4);
        GameData.UpgradePlant(2);
        // This leaves soldier 1's armour as the only gear that can still grow.
        foreach (var piece in Gear.Where(piece => piece.SoldierID == 2 || piece.IsArms))
            GameData.SoliderEquipLevelUp(piece.Key, int.MaxValue, piece.IsArms);
        // The soldier on view has nothing to raise, so AddBtn does not start the wheel and
        // UIReadyPop stays open, showing 0 of 6.
        Spin(game, 0);
        Assert.Equal("可强化装备<color=#2C7424>0</color>/6", game.Text("UIReadyPop/canAddEquipNum"));
        game.Tap("UIReadyPop/rightBtn");
        game.TapAndWait("UIReadyPop/AddBtn");
        game.Tap("UISwichEquipPop/skipMovingBtn");
        Assert.Equal((1, false), (UnderPointer(game).SoldierID, UnderPointer(game).IsArms));
        Assert.False(game.Shows("UISwichEquipPop/reGetBtn"));
    }

    /// <summary>
    /// Turning again takes the shown piece off the wheel, so the names never repeat. Three such
    /// turns are free, the fourth takes 20 of the 39 ingots, and the fifth cannot be paid with 19.
    /// </summary>
    [Fact]
    public void ASpinDropsItsPieceAndTheFourthOfADayCostsIngots()
    {
        using var game = Open([4, 0, 0, 0], highest: 4);
        GiveAllGear();
        GameData.Diamond = 39;
        Spin(game, 0);
        var seen = new HashSet<string>();
        foreach (var ingotsAfter in (int[])[39, 39, 39, 19, 19])
        {
            game.Tap("UISwichEquipPop/skipMovingBtn");
            Assert.True(seen.Add(UnderPointer(game).Name));
            game.Tap("UISwichEquipPop/reGetBtn");
            Assert.Equal(ingotsAfter, GameData.Diamond);
        }
        // The refused turn has not set the wheel moving, so there is nothing to skip.
        Assert.False(game.Shows("UISwichEquipPop/skipMovingBtn"));
    }

    /// <summary>So that the wheel can turn again and again.</summary>
    static void GiveAllGear()
    {
        foreach (var piece in GearPiece.OfKind(1, isArms: true).Concat(GearPiece.OfKind(1, isArms: false)).Where(piece => !piece.IsOwned))
            Goods.GiveGear(piece);
    }

    /// <summary>One turn for the day's last free one, and one for ingots.</summary>
    [Theory]
    [InlineData(false, 1, 100)]
    [InlineData(true, 0, 80)]
    public void OtherTurnsArePaidOnceTheirPieceIsTaken(bool isTaken, int freeAfterRestart, int ingotsAfterRestart)
    {
        using var game = Open([4, 0, 0, 0], highest: 4, folder: folder);
        GiveAllGear();
        while (GameData.FreeWheelTurns.Value > 1) GameData.RecordFreeSwichTime();
        GameData.Diamond = 100;
        Spin(game, 0);
        // The first turn uses the last free one and leaves 100 ingots; the second costs 20.
        foreach (var ingotsAfter in (int[])[100, 80])
        {
            game.TapAndWait("UISwichEquipPop/skipMovingBtn", "UISwichEquipPop/reGetBtn");
            Assert.Equal(ingotsAfter, GameData.Diamond);
        }
        if (isTaken) game.TapAndWait("UISwichEquipPop/skipMovingBtn", "UISwichEquipPop/sureBtn");
        GameData.SaveDataImmediate(isAsync: false);
        game.KillAndRestart();
        Assert.Equal((isTaken ? 0 : 4, freeAfterRestart, ingotsAfterRestart), (Levels[0], GameData.FreeWheelTurns.Value, GameData.Diamond));
    }
}
