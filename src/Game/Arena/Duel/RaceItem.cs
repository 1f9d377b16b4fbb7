namespace Shanmen.Game.Arena;

/// <summary>The two sides' soldiers of one kind. A side that lacks the kind has no attack.</summary>
public sealed record RaceSoldierData(ArenaSoldierData dataL, ArenaSoldierData dataR);

/// <summary>One lane: the two sides' soldiers of one kind. The stronger one wins it, at equal strength the rival's.</summary>
public sealed class RaceItem : Component
{
    public const string Crowd = "ColiseumPanel/awet_uy_01";

    /// <summary>Seconds of the show from the flag's fall to the bonus, and from there to the lane's end.</summary>
    const float BonusAfter = 0.5f, EndAfter = 2;

    const float StartFromMiddle = 215;
    /// <summary>A soldier's hit points, in blows of his own strength; the winner has one more.</summary>
    const int FewestBlows = 3, MostBlows = 4;

    [Node] Image bgImage;
    [Node] Node race;
    [Node] ArenaSoldier playerL, playerR;
    [Node] ArenaSoldierFlag flagL, flagR;

    ArenaManager show = null!;
    bool beginCompete, flagCutDown;

    /// <summary>Its place in the show, from 1.</summary>
    public int RaceIndex { get; private set; }

    /// <summary>A lane waits until the view has reached it.</summary>
    public bool canMove => show.Panel.currRaceIndex >= RaceIndex;

    public WinnerCamp winnerCamp { get; private set; }

    public bool isWinnerDecided { get; private set; }

    ArenaSoldier Winner => winnerCamp == WinnerCamp.Left ? playerL : playerR;

    ArenaSoldierFlag LosersFlag => winnerCamp == WinnerCamp.Left ? flagR : flagL;

    public static string Backdrop(int soldierID) => "ColiseumPanel/RaceItem" + soldierID;

    /// <summary>A lane that isn't needed shows the crowd.</summary>
    public void Clear()
    {
        bgImage.Sprite = Crowd;
        race.Active = false;
    }

    public void InitCompete(ArenaManager duel, int raceIndex, RaceSoldierData data, int soldierID)
    {
        show = duel;
        RaceIndex = raceIndex;
        beginCompete = flagCutDown = false;
        bgImage.Sprite = Backdrop(soldierID);
        race.Active = true;
        flagL.Init(duel, soldierID);
        flagR.Init(duel, soldierID);
        InitSoldierData(data);
    }

    void InitSoldierData(RaceSoldierData soldierData)
    {
        var (left, right) = soldierData;
        if (left.attackValue > right.attackValue) winnerCamp = WinnerCamp.Left;
        else winnerCamp = right.attackValue > 0 ? WinnerCamp.Right : WinnerCamp.None;
        isWinnerDecided = winnerCamp == WinnerCamp.None;

        var blows = App.Random.Next(FewestBlows, MostBlows + 1);
        Place(playerL, left, -StartFromMiddle, right.attackValue > 0 ? playerR : flagR);
        Place(playerR, right, StartFromMiddle, left.attackValue > 0 ? playerL : flagL);

        void Place(ArenaSoldier soldier, ArenaSoldierData data, float x, Battle.Role target)
        {
            soldier.Node.X = x;
            soldier.Active = data.attackValue > 0;
            var wins = soldier == Winner;
            if (soldier.Active) soldier.Init(show, data, data.attackValue * (wins ? blows + 1 : blows), wins, target);
        }
    }

    public void BeginCompete() => beginCompete = true;

    public void UpdateRace()
    {
        if (!beginCompete || !canMove || isWinnerDecided) return;
        if (LosersFlag.IsDie) FlagCutDown();
        else if (Winner.target!.IsDie) CompeteOver();
        playerR.CompeteUpdate();
        playerL.CompeteUpdate();
    }

    void CompeteOver() => Winner.SetTarget(LosersFlag);

    void FlagCutDown()
    {
        if (flagCutDown) return;
        flagCutDown = true;
        Later(show.Seconds(BonusAfter), WinnerDecided);
    }

    void WinnerDecided()
    {
        show.AddBuff(winnerCamp, LosersFlag);
        Later(show.Seconds(EndAfter), () => isWinnerDecided = true);
    }
}
