using Shanmen.Game.Balance;

namespace Shanmen.Game.Tests;

/// <summary>
/// Somebody who was given the game and plays it with the pointer alone. He takes what is free and pays no money until he is told to
/// <see cref="Indulge"/>. What it takes no screen to decide he decides like the average player of the simulator, so that their times
/// can be compared.
/// </summary>
sealed class Newcomer
{
    /// <summary>Seconds between two looks at the battle.</summary>
    const double Glance = 0.25;

    readonly Workshops workshops;
    readonly HallVisit hall;
    readonly ArenaVisit arena;
    readonly Visit[] visits;
    double clockRead, nextRound;

    public Newcomer(TestGame game)
    {
        Hands = new(game);
        Hands.Waited += CountTime;
        Fighting = new(this);
        workshops = new(this);
        hall = new(this);
        arena = new(this);
        // Incomes first; then what ingots are best spent on.
        visits =
        [
            new SignInVisit(this), new BoardVisit(this), new MapVisit(this), new Boosting(this), new PavilionVisit(this),
            arena, hall, new BondVisit(this), new ForgeVisit(this), new StoreVisit(this), new HeroVisit(this),
            new GearVisit(this), new DungeonVisit(this), new SkinShopVisit(this), new TreasureVisit(this),
        ];
    }

    public Hands Hands { get; }
    public Fighting Fighting { get; }
    public Calendar Calendar { get; } = new();
    public Indulgence[] Indulgences { get; private set; } = [];

    /// <summary>How far he has come, in the simulator's terms.</summary>
    public Evening Standing =>
        Evening.Now(Calendar) with { Retreats = hall.Retreats, ArenaStage = arena.Seat.Stage, Rank = arena.Seat.Rank };

    /// <summary>Minutes of play after which each level was passed for the first time.</summary>
    public List<double> Passed { get; } = [];

    /// <summary>Seconds that he has spent on each kind of visit.</summary>
    public SortedDictionary<string, double> TimeSpent { get; } = [];

    /// <summary>The game has started anew, and its clock with it.</summary>
    public void Return()
    {
        clockRead = 0;
        Hands.Game.RunUntil(static () => UIManager.Instance.GetBase<UIGamePanel>() is { Active: true }, what: "The battle");
        nextRound = Calendar.Played;
    }

    /// <summary>From now on he also pays, and tries what makes nobody stronger.</summary>
    public void Indulge() => Indulgences =
    [
        new IngotPurchase(this), new MonthCardPurchase(this), new FirstPurchaseGifts(this), new PackPurchase(this),
        new TechniqueVisit(this), new HeroEquipmentVisit(this), new WardrobeVisit(this), new SuperMergeVisit(this),
    ];

    /// <summary>Does the next thing that there is to do.</summary>
    public void Play()
    {
        Hands.GoHome();
        if (Calendar.Played >= nextRound) GoRound();
        else if (!workshops.Shop() && !Fighting.Help()) Hands.Wait(Glance);
    }

    /// <summary>Before he leaves for some hours.</summary>
    public void TidyUp()
    {
        Hands.GoHome();
        hall.RetreatBeforeLeaving();
        Hands.GoHome();
        workshops.Shop();
    }

    void GoRound()
    {
        nextRound = Calendar.Played + Playthrough.BetweenLooks;
        foreach (var visit in Indulgences.Concat(visits).Where(static visit => visit.IsDue))
        {
            var name = visit.GetType().Name;
            var began = Calendar.Played;
            visit.Make();
            Hands.GoHome();
            TimeSpent[name] = TimeSpent.GetValueOrDefault(name) + Calendar.Played - began;
            if (!workshops.Shop()) Fighting.Help();
            Hands.GoHome();
        }
    }

    void CountTime()
    {
        var now = Hands.Game.App.Clock.Time;
        Calendar.Play(now - clockRead);
        clockRead = now;
        while (Passed.Count < GameData.PlayerInfo.MaxLevel - 1) Passed.Add(Calendar.Played / 60);
        Fighting.Watch();
    }
}
