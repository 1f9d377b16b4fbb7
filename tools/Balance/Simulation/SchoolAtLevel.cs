using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Balance;

/// <summary>A save to try things out with: what the average player has when he reaches a level, with nothing left to be taught.</summary>
static class SchoolAtLevel
{
    public static void Write(Content content, int level, string saveFolder)
    {
        // The simulated days end before the game is opened, so nothing in the record lies ahead of its clock.
        var began = DateTimeOffset.UtcNow.AddDays(-Playthrough.LastDay - 1);
        using var app = new App(content, new() { Seed = 1, StartedAt = began, SaveFolder = saveFolder });
        var play = new Playthrough(level, []);
        foreach (var _ in play.Run()) { }
        // The gifts of the last levels, which he has yet to take.
        play.Player.LookAround();
        play.Player.HandBack();
        RememberWork(play);
        play.Record.GuideTypes = [.. Enum.GetValues<GuideType>().Where(static guide => guide != GuideType.Count)];
        play.Record.FunctionTypes = [.. Features.Due(level)];
        // What he gained on the way is no news to him.
        play.Record.NewLibaoNeedPopUp = false;
        play.Record.NowShowLiBao = 0;
        GameData.SaveDataImmediate(isAsync: false);
    }

    /// <summary>The simulated player is paid for dungeons, stones and bounties without the work that the game asks for.</summary>
    static void RememberWork(Playthrough play)
    {
        var record = play.Record;
        for (var difficulty = 0; difficulty < play.Journeys.ClearedAt.Count; difficulty++)
        {
            record.EctypeData.FinishEctype[difficulty] = true;
            GameData.ChangeEctypeMaxPoint((EctypeLevel)difficulty, DungeonRun.PlacesOf(difficulty).Count);
            GameData.ChangeEctypeUnLockLevel(difficulty + 1);
            if (StaticData.Rows<EctypeHeroReward>().FirstOrDefault(row => row.Grade == difficulty + 1) is { } reward)
                GameData.RecordEctypeHeroRewardGet(reward.ID);
        }
        record.EctypeData.NewUnlockEctype = (EctypeLevel)DungeonRun.GetNowMaxLevel();
        foreach (var stage in StaticData.Rows<WorldStage>().Where(GameData.IsPassed)) GameData.ReceiveWorldMapReword(stage.Lv);
        if (play.Player.Has(FunctionType.Forge)) record.NowMaxForgeStoneID = Smithy.FedLevel;
    }
}
