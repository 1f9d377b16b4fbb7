using System.Numerics;

namespace Shanmen.Game.Tests;

/// <summary>A player in the forge: what he does there, and what he sees on the stands.</summary>
static class ForgeGame
{
    public static PlayerInfo Player => GameData.PlayerInfo;

    public static UIForgePanel Forge => UIManager.Instance.GetBase<UIForgePanel>()!;

    /// <summary>The stones as the record has them.</summary>
    public static int[] Levels => [.. Player.ForgePlantList.Values];

    /// <summary>The stock, and all that went into the stones on the stands: no making or merging changes it.</summary>
    public static int Ore => Player.ForgeStoneCount + Levels.Sum(static level => (1 << level) / 2);

    /// <summary>The stones as the stands show them.</summary>
    public static int[] Pictures =>
    [
        .. from stand in Forge.grid.itemList
           let icon = stand.Node.Child("stoneIcon")!.Get<Image>()!
           select icon.Active ? int.Parse(icon.Sprite["StonePanel/ui_S".Length..]) : 0,
    ];

    public static Vector2 Stove => Forge.stove.Node.WorldPosition;

    public static Vector2 Stand(int slot) => Forge.grid.itemList[slot].thisPos;

    /// <summary>He has one kind of soldier, the forge is open, and he knows all that tutorials teach.</summary>
    public static void Prepare(PlayerInfo player)
    {
        player.Level = player.MaxLevel = FightGame.OpensAt(FunctionType.Forge) + 1;
        player.GuideTypes = [.. TestGame.AllTutorials];
        player.FunctionTypes = [.. Features.Due(player.Level)];
        GameData.UpgradePlant(1);
    }

    /// <summary>The machines have just had their first run, so they rest for a whole interval.</summary>
    public static TestGame Open(int[] stones, int highest, int ore = 0, string? folder = null)
    {
        var game = new TestGame(folder, player: Prepare);
        GameData.SetForgePlant(stones.Length);
        foreach (var (slot, level) in stones.Index()) GameData.ChangePlantStone(slot, level);
        Player.NowMaxForgeStoneID = highest;
        Player.ForgeMaxStoneCount = 10;
        GameData.SetForgeStoneCount(ore);
        UIManager.Instance.HideAllPopUp();
        game.Tap("UIMainPanel/forge");
        return game;
    }

    /// <summary>Drags a stone, and waits until it has landed and what it opens stands still.</summary>
    public static void Drop(this TestGame game, int slot, Vector2 on)
    {
        game.Drag(Stand(slot), on);
        game.Run(0.6);
    }

    /// <summary>Lifts a stone and keeps it in the hand.</summary>
    public static void Hold(this TestGame game, int slot, Vector2 over)
    {
        game.App.Input.Send(PointerPhase.Down, Stand(slot));
        game.App.Input.Send(PointerPhase.Move, over);
        game.Run(0.1);
    }

    /// <summary>The stands hold and show these stones, and none hangs in the air.</summary>
    public static void AssertStands(this TestGame game, params int[] levels)
    {
        Assert.Equal(levels, Levels);
        Assert.Equal(levels, Pictures);
        Assert.DoesNotContain(Forge.Node.All<PublicStone>(), static picture => picture.Active);
        Assert.False(game.Shows("UIForgePanel/canCom"));
    }
}
