/*
 * Times the writing and reading of a large record in a temporary folder, which is deleted even
 * when a measurement throws. The first app takes the record from LateGame and saves it 200 times.
 * Once that app is disposed, the size of the file is read, and a second app on the same folder
 * times 50 loads. The order matters, because size and loading need the finished file.
 */
using Shanmen.Engine;
using Shanmen.Game;
using Shanmen.Game.Startup;

namespace Shanmen.Bench;

/// <summary>Saving and loading the record of a player who owns everything.</summary>
static class SaveBench
{
    public static IEnumerable<Figure> Run()
    {
        var folder = Directory.CreateTempSubdirectory("shanmen-bench").FullName;
        try
        {
            // No Seed here: with one the record would be written on the calling thread, and that
            // would count in the main-thread figures.
            var options = new AppOptions { SaveFolder = folder };
            var content = GameStart.LoadContent();
            // As at the start of the game.
            RecordReader.WarmUp(content);
            using (new App(content, options))
            {
                GameData.SaveNewPlayerInfo(LateGame());
                var times = new double[200];
                for (var i = 0; i < times.Length; i++)
                {
                    // Timed one by one, so that the array keeps the order of the calls and
                    // times[0] is the first save until the sort.
                    times[i] = Measure.Times(1, () => GameData.SaveDataImmediate())[0];
                    // Lets the file be finished, as it is in play.
                    GameData.SaveDataImmediate(isAsync: false);
                }
                yield return new("save.main-thread.first", times[0], "ms", "≤ 5");
                Array.Sort(times);
                // At picks by rank and needs sorted times: for 0.99 it takes index (int)(0.99 *
                // 199) = 197, which leaves out the two longest.
                yield return new("save.main-thread", times.At(0.5), "ms", "≤ 1");
                yield return new("save.main-thread.99", times.At(0.99), "ms", "≤ 1");
            }
            yield return new("save.size", new FileInfo(Path.Combine(folder, "PersistentInfo.json")).Length / 1024.0, "KB", "≤ 100");
            using (new App(content, options))
                yield return new("save.load", Measure.Times(50, GameData.InitPlayerInfo).At(0.5), "ms", "≤ 50");
        }
        finally { Directory.Delete(folder, true); }
    }

    static PlayerInfo LateGame()
    {
        var player = PlayerInfo.CreatePlayerInfo(2, 1_800_000_000);
        // Gold is held as text; ninety nines are far beyond what a long can hold.
        player.Gold = new string('9', 90);
        for (var hero = 1; hero <= 12; hero++)
        {
            player.HeroListInfo[hero] = new() { heroID = hero, Grade = 200, starLevel = 5 };
            player.InPowerListInfo[hero] = new()
            {
                battleInpowerID = hero, standbyInpowerID = hero, battleInpowerLevel = 50, standbyInpowerLevel = 50,
            };
            player.HeroUpStarDebris[hero] = 1234;
        }
        for (var kind = 1; kind <= 8; kind++)
        {
            player.MaxSoldierList[kind] = new() { ID = kind, Grade = 5000 };
            player.SkillListInfo[kind] = [.. Enumerable.Range(1, 5).Select(skill => new SkillInfoItem { SkillID = skill, Grade = 30 })];
            for (var piece = 0; piece < 3; piece++)
            {
                // Steps of 5 within a kind and 15 between kinds keep the ids apart: kind 1 has 15,
                // 20 and 25, kind 2 begins at 30. A repeated id would replace a piece and shrink
                // the record.
                var id = kind * 15 + piece * 5;
                player.soldierWeaponList[id] = Gear(id, kind);
                player.soldierHeadList[id] = Gear(id, kind);
                player.soldierBodyList[id] = new() { id = id, soldierID = kind, quality = 5, buffType = 1, buffNum = 0.25f };
            }
        }
        for (var trick = 1; trick <= 40; trick++) player.NowUnLockTrickList[trick] = new() { trickID = trick, level = 20 };
        for (var stage = 0; stage < 15; stage++) player.WorldMapReceived[stage] = true;
        player.GuideTypes = [.. Enum.GetValues<GuideType>()];
        player.FunctionTypes = [.. Enum.GetValues<FunctionType>()];
        return player;
    }

    /// <summary>
    /// Makes a new object at each call, so the weapon and head lists share none although their ids
    /// are equal.
    /// </summary>
    static SoldierEquipInfo Gear(int id, int kind) => new()
    {
        id = id, soldierID = kind, level = 60, quality = 5, Exp = 123, nextExp = 4567, lastGrade = 59, lastMaxExp = 4321,
        buffList = [.. Enum.GetValues<SoldierEquipType>().Take(4).Select(type => new SoldierEquipBuffInfo(type, "123.45"))],
    };
}
