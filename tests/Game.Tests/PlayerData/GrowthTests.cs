/*
 * Drives the growth rules in the static GameData and checks the record they leave behind. Each
 * test first builds an app or a small RowContent, which supplies the player that GameData then
 * works on, and afterwards reads the same live entries of PlayerInfo. The longest test mixes
 * random operations and compares the soldiers' strength before and after the record is reloaded,
 * to catch kept sums that were not brought up to date.
 */
using System.Text.Json;

namespace Shanmen.Game.Tests;

/// <summary>Soldiers, heroes and their gear grow by the rules, and everything shown follows at once.</summary>
public class GrowthTests
{
    /// <summary>
    /// The seed also drives app.Random, from which the tests draw their steps, so a failing run can
    /// be repeated.
    /// </summary>
    static App NewGame(int seed = 1) => new(TestGame.Content, new AppOptions { Seed = seed });

    [Fact]
    public void GearStopsAtTheLevelOfItsStars()
    {
        using var app = NewGame();
        GameData.GetNewSoliderWeaponEq(StaticData.GetInfo<SoldierArms>(8)!, 1);
        var weapon = GameData.PlayerInfo.soldierWeaponList[6];

        for (var quality = 1; quality <= 5; quality++)
        {
            // The first call offers far more than the gear can take; the second shows that a full
            // piece neither overflows nor passes its limit.
            GameData.SoliderEquipLevelUp(6, int.MaxValue, isArms: true);
            GameData.SoliderEquipLevelUp(6, int.MaxValue, isArms: true);
            // The limit is 5 + 5 * quality: level 10 with one star, 30 with five. Gear at its
            // limit keeps a full bar, Exp equal to nextExp, until the star is raised.
            Assert.Equal((5 + 5 * quality, weapon.nextExp), (weapon.level, weapon.Exp));
            GameData.soliderEquipUpStar(6, isArms: true);
        }
    }

    [Fact]
    public void ExperienceCountsTheSameInOnePieceOrMany()
    {
        using var app = NewGame();
        // Two helmets that need the same experience for each level, stored under keys 1 and 6;
        // otherwise the comparison below would mean nothing.
        foreach (var id in new[] { 1, 6 }) GameData.GetNewSoliderHeadEq(StaticData.GetInfo<SoldierHelmet>(id)!, 5);
        var whole = GameData.PlayerInfo.soldierHeadList[1];
        var pieces = GameData.PlayerInfo.soldierHeadList[6];
        for (var step = 0; step < 300; step++)
        {
            // Each piece is 0 to 199, so nothing at all is also tried, and one step may cross
            // several levels or none.
            var (first, second) = (app.Random.Next(200), app.Random.Next(200));
            GameData.SoliderEquipLevelUp(1, first + second, isArms: false);
            GameData.SoliderEquipLevelUp(6, first, isArms: false);
            GameData.SoliderEquipLevelUp(6, second, isArms: false);
            Assert.Equal((whole.level, whole.Exp, whole.nextExp), (pieces.level, pieces.Exp, pieces.nextExp));
            Assert.InRange(whole.Exp, 0, whole.nextExp);
        }
    }

    [Fact]
    public void AKindOfSoldierOpensWithGearUnlessItHasSome()
    {
        using var app = NewGame();
        var player = GameData.PlayerInfo;
        GameData.UpgradePlant(1);
        Assert.Equal(0, player.NowShowLiBao);
        // Opening a new kind uses up the whole call: the grade is 1 although 9 was asked for.
        GameData.UpgradePlant(4, 9);
        Assert.Equal((1, 3, 4), (player.SoldierList[4].Grade, player.NowShowLiBao, player.LibaoLimitBodyID));
        Assert.True(StaticData.GetSoldierWeaponEquipInfo(4)!.isUsed && StaticData.GetSoldierHeadEquipInfo(4)!.isUsed
            && StaticData.GetSoldierBodyEquipInfo(4)!.isUsed);
        // Gear that comes with the soldier is put on at once and is not announced as new.
        Assert.Empty(player.NewWeaponShowRedPoint);

        // Soldier 5 gets a weapon before it is opened, so opening must not add a second one.
        GameData.GetNewSoliderWeaponEq(StaticData.Rows<SoldierArms>().Last(row => row.SoldierID == 5), 2);
        GameData.UpgradePlant(5);
        Assert.Single(player.soldierWeaponList.Values, weapon => weapon.soldierID == 5);

        // The largest int on top of grade 1 must stop at the highest grade and not wrap to a
        // negative one.
        GameData.UpgradePlant(4, int.MaxValue);
        Assert.Equal(GameData.HighestSoldierGrade, player.SoldierList[4].Grade);
    }

    /// <summary>What the game adds up once and keeps must follow every change; a restart adds it up again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void ARestartShowsTheSameStrength(int seed)
    {
        using var app = NewGame(seed);
        var player = GameData.PlayerInfo;
        var arms = StaticData.Rows<SoldierArms>();
        var heads = StaticData.Rows<SoldierHelmet>();
        for (var step = 0; step < 200; step++)
        {
            var kind = app.Random.Next(1, 9);
            // When a guard fails, as with case 4 before there is a weapon, the step changes
            // nothing.
            switch (app.Random.Next(8))
            {
                case 0 or 1: GameData.UpgradePlant(kind, app.Random.Next(1, 80)); break;
                case 2: GameData.GetNewSoliderWeaponEq(arms[app.Random.Next(arms.Length)], app.Random.Next(1, 6)); break;
                case 3: GameData.GetNewSoliderHeadEq(heads[app.Random.Next(heads.Length)], app.Random.Next(1, 6)); break;
                case 4 when player.soldierWeaponList.Count > 0:
                    GameData.GetNewSoliderWeaponQuality(player.soldierWeaponList.GetAt(app.Random.Next(player.soldierWeaponList.Count)).Key,
                        5, GetEquipWall.黄金);
                    break;
                case 5: GameData.UpgradeHero(app.Random.Next(1, 13)); break;
                case 6: GameData.UnLockNewJiban(app.Random.Next(1, 10)); break;
                // A retreat lowers the grades; the skills follow with the next level.
                case 7 when player.SoldierList.ContainsKey(kind):
                    player.SoldierList[kind].Grade = app.Random.Next(1, 60);
                    GameData.UpgradePlant(kind);
                    break;
            }
            if (step % 10 != 0) continue;
            // Read before the reload, while GameData still holds whatever the operations above
            // have left in its sums.
            var shown = Strength();
            // The round trip through JSON gives a separate record, as a restart would, and
            // installing it makes GameData add everything up afresh.
            GameData.SaveNewPlayerInfo(JsonSerializer.Deserialize<PlayerInfo>(JsonSerializer.Serialize(player, RecordJson.Options),
                RecordJson.Options)!);
            Assert.Equal(Strength(), shown);
            // The original goes back in, since the later steps change and read it through the
            // local variable.
            GameData.SaveNewPlayerInfo(player);
        }

        // One line per soldier owned, with values from StaticData, which is where outdated sums
        // would show. The invariant format keeps the text the same under any culture.
        string Strength() =>
            string.Join('\n', player.SoldierList.Select(owned => StaticData.GetSoldierGradeInfo(owned.Key, owned.Value.Grade))
                .Select(values =>
                    FormattableString.Invariant(
                        $"{values.attack} {values.hp} {values.critical} {values.damage} {values.downHurt} {values.battle}")));
    }

    /// <summary>
    /// Levels 18 and 19 lie on either side of the step from 2 books to 3, so a cost shifted by one
    /// level fails here.
    /// </summary>
    [Theory]
    [InlineData(18, 2)]
    [InlineData(19, 3)]
    [InlineData(30, 14)]
    [InlineData(100, 241)]
    public void HeroLevelsBecomeDearer(int level, int books) => Assert.Equal(books, GameData.UpLevelCost(level));

    [Fact]
    public void NobodyAndNothingIsUnlockedTwice()
    {
        using var content = new RowContent(new HeroInfo { ID = 3, Patch_use1 = 10, Patch_use2 = 20 }, new JiBanList { ID = 1 });
        var player = content.Player;
        GameData.UnlockNewHero(3);
        // Nine fragments are one short of the ten in Patch_use1; the next one reaches the price
        // exactly, and that is enough.
        GameData.AddHeroUpStarDebris(3, 9);
        Assert.False(GameData.CalculateHeroCanUpStar(3));
        GameData.AddHeroUpStarDebris(3, 1);
        Assert.True(GameData.CalculateHeroCanUpStar(3));
        GameData.HeroStarUp(3);
        // Unlocked again only after the star was raised: an entry replaced by a new hero would
        // lose star 2.
        GameData.UnlockNewHero(3);
        GameData.UnLockNewJiban(1);
        GameData.UnLockNewJiban(1);

        Assert.Equal((2, 10, 1), (player.HeroListInfo[3].starLevel, player.HeroUpStarDebris[3], player.UnLockJibanList.Count));
        Assert.Equal([3], player.NewHeroShowRedPoint);
        GameData.ChangeUpHero(3, 0);
        // A hero stands in one place only: moving hero 3 to slot 2 empties slot 0, and 0 marks an
        // empty slot.
        GameData.ChangeUpHero(3, 2);
        Assert.Equal([0, 0, 3], player.nowHeroID);
    }
}
