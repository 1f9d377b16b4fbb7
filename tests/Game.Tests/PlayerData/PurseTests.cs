using System.Text.Json;

namespace Shanmen.Game.Tests;

public sealed class PurseTests : TestsOnDisk
{
    /// <summary>Something that is gained and spent.</summary>
    sealed record Purse(string Name, Action<int> Gain, Func<int, bool> Spend, Func<long> Held);

    static readonly Purse[] purses =
    [
        new("gold", n => GameData.AddGold(n), n => GameData.UseGold(n), () => long.Parse(GameData.PlayerInfo.Gold)),
        new("premium currency", n => GameData.AddDiamond(n), n => GameData.UseDiamond(n), () => GameData.Diamond),
        new("medals", n => GameData.AddMedal(n, ""), n => GameData.UseMedal(n, ""), () => GameData.Medal),
        new("challenges", GameData.AddChallengesNum, GameData.UseChallengesNum, () => GameData.PlayerInfo.ArenaInfo.ChallengesNum),
        new("prestige", GameData.AddRankPrestige, GameData.UseRankPrestige, () => GameData.PlayerInfo.ArenaInfo.rankPrestige),
        new("weapon fragments", n => GameData.AddHorcrux(n, GetEquipWall.签到, true), n => GameData.UseHorcrux(n, true),
            () => GameData.PlayerInfo.Horcrux_arms),
        new("armour fragments", n => GameData.AddHorcrux(n, GetEquipWall.签到, false), n => GameData.UseHorcrux(n, false),
            () => GameData.PlayerInfo.Horcrux_hemet),
        new("hero fragments", n => GameData.AddHeroUpStarDebris(7, n), n => GameData.UseHeroUpStarDebris(7, n),
            () => GameData.PlayerInfo.HeroUpStarDebris.TryGet(7)),
        new("books", n => GameData.AddHeroUpLevelDebris(n), GameData.UseHeroUpLevelDebris, () => GameData.PlayerInfo.HeroUpLevelDebris),
        new("forge stones", n => GameData.AddForgeStoneCount(n, GetForgeStoneType.Shop), GameData.UseForgeStone,
            () => GameData.PlayerInfo.ForgeStoneCount),
        Goods(EctypeGoodsType.XiaKeLing, () => GameData.PlayerInfo.EctypeData.EctypeGoodsCount.XiaKeLing),
        Goods(EctypeGoodsType.JuanZhou, () => GameData.PlayerInfo.EctypeData.EctypeGoodsCount.JuanZhou),
        Goods(EctypeGoodsType.YuPei, () => GameData.PlayerInfo.EctypeData.EctypeGoodsCount.YuPei),
        Goods(EctypeGoodsType.RuYi, () => GameData.PlayerInfo.EctypeData.EctypeGoodsCount.RuYi),
    ];

    static Purse Goods(EctypeGoodsType type, Func<long> held) =>
        new($"{type}", n => GameData.EctypeGoodsCountChange(type, n), n => GameData.UseEctypeGoods(type, n), held);

    /// <summary>Every purse keeps its own account: full ones stay full, refusals change nothing in the whole record.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void PursesNeverLoseGiveOrMixUpAnything(int seed)
    {
        using var app = new App(TestGame.Content, new AppOptions { Seed = seed });
        var held = purses.Select(purse => purse.Held()).ToArray();
        for (var step = 0; step < 3000; step++)
        {
            var i = app.Random.Next(purses.Length);
            // Small amounts, about what is there, and huge ones.
            var amount = app.Random.Next(3) switch
            {
                0 => app.Random.Next(1, 100),
                1 => (int)Math.Clamp(held[i] + app.Random.Next(2), 1, int.MaxValue),
                _ => app.Random.Next(),
            };
            if (app.Random.Next(2) == 0)
            {
                purses[i].Gain(amount);
                held[i] += amount;
                if (purses[i].Name != "gold") held[i] = Math.Min(held[i], int.MaxValue);
            }
            else
            {
                var covered = held[i] >= amount;
                var before = covered ? "" : Record();
                Assert.Equal(covered, purses[i].Spend(amount));
                if (covered) held[i] -= amount;
                else Assert.Equal(before, Record());
            }
            Assert.Equal(held, purses.Select(purse => purse.Held()));
        }
    }

    [Fact]
    public void WhatIsStakedInADungeonOutlastsTheForge()
    {
        using var game = TestGame.Quiet();
        GameData.AddDiamond(100);
        Assert.True(GameData.StakeDiamond(80, CostDiamondMethod.Ectype_Revive, Stake.Dungeon));
        GameData.PromiseDiamond(5, Stake.Forge);
        GameData.ReturnStake(Stake.Forge);
        Assert.Equal(25, GameData.Diamond);
        GameData.SettleStake(Stake.Forge);
        GameData.ReturnStake(Stake.Dungeon);
        Assert.Equal(105, GameData.Diamond);
    }

    [Fact]
    public void WhatIsGainedOrSpentIsSavedWithinSeconds()
    {
        using var game = TestGame.Quiet(folder);
        foreach (var purse in purses)
        {
            purse.Gain(10);
            IsSaved($"{purse.Name} gained");
            Assert.True(purse.Spend(3));
            IsSaved($"{purse.Name} spent");
        }

        void IsSaved(string what)
        {
            game.Run(6);
            Assert.True(File.ReadAllText(Path.Combine(folder, "PersistentInfo.json")) == Record(), what);
        }
    }

    static string Record() => JsonSerializer.Serialize(GameData.PlayerInfo, RecordJson.Options);
}
