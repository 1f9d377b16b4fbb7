/*
 * Shows the group's stage, the player's own place and the ranking. UpdateUI starts a new Listing
 * when the group has changed and calls AskForPage; each answer passes to AddPage, which appends
 * and draws the rows and schedules the next request until the Listing is complete. Callbacks keep
 * the Listing they began with and compare it with the field, so rows of a replaced one are
 * dropped.
 */
namespace Shanmen.Game.Arena;

/// <summary>The ranking tab. While it shows, it fetches the group's ranking page by page.</summary>
public sealed class UIArenaRankPanel : Component
{
    const float SecondsBetweenPages = 0.5f;

    /// <summary>With more rows than this the last page has come.</summary>
    const int EnoughRows = 90;

    /// <summary>The rows so far. A new listing takes its place when they are out of date, so a late answer goes nowhere.</summary>
    sealed class Listing(ArenaGroupInfo group)
    {
        public readonly ArenaGroupInfo Group = group;
        public readonly List<ArenaRankInfo> Rows = [];
        /// <summary>
        /// Pages received so far; the next request is for Pages + 1, so numbering starts at 1.
        /// </summary>
        public int Pages;
        /// <summary>
        /// IsAsking allows one request at a time for a listing, so both outcomes must clear it.
        /// </summary>
        public bool IsAsking, IsComplete;
    }

    [Node] WordArt headLine;
    [Node] Label timeText;
    [Node] Image emblem;
    [Node] Image[] otherEmblem;
    [Node] Label[] otherName;
    [Node] ItemList<UIArenaRankInfoItem> rankItemGroup;
    [Node] UIArenaRankInfoItem playerItem;
    [Node] Node cg;
    Listing? listing;

    protected override void Wake()
    {
        this.Listen(UpdateUI, Const.Event_ChallengesGroupInfoChange);
        this.Listen(UpdateOwnPower, Const.Event_RankBuffListChange);
    }

    protected override void Enabled() => UpdateUI();

    public void CleanList()
    {
        listing = null;
        rankItemGroup.Clear();
    }

    void UpdateUI()
    {
        if (UIColiseumPanel.Instance.arenaGroupInfo is not { } group)
        {
            HideContent();
            return;
        }
        ShowContent();
        ShowStage(group.stage);
        Seasons.UpdateTime(timeText, group);
        ShowOwnPlace(group);
        // Also true after CleanList, when there is no listing.
        if (listing?.Group != group)
        {
            CleanList();
            listing = new(group);
        }
        AskForPage(listing);
    }

    /// <summary>
    /// Rank and name are enough: the name equals NameHere, so ContenderView takes power, line-up
    /// and face from the player's current data.
    /// </summary>
    void ShowOwnPlace(ArenaGroupInfo group) =>
        playerItem.Init(new() { rank = group.rank, name = UIColiseumPanel.Instance.NameHere }, group);

    void UpdateOwnPower()
    {
        if (listing is null) return;
        ShowOwnPlace(listing.Group);
        // Starts at 0 because the player's own row may be anywhere in the list.
        ShowRows(listing, from: 0);
    }

    void ShowContent() => cg.Active = true;

    void HideContent() => cg.Active = false;

    void ShowStage(int stage)
    {
        headLine.Word = (RankType)stage switch
        {
            RankType.Rookie => "Title_Xinxiu",
            RankType.Knight => "Title_Xiashi",
            _ => "Title_Zhizun",
        };
        emblem.Sprite = Seasons.Emblem(stage);
        // The other stages fill the places in ascending order: with a LastStage of 3 and stage 2
        // shown, places 0 and 1 get stages 1 and 3.
        foreach (var (place, other) in Enumerable.Range(1, Seasons.LastStage).Except([Seasons.Known(stage)]).Index())
        {
            otherEmblem[place].Sprite = Seasons.Emblem(other);
            otherName[place].Text = Seasons.Name(other);
        }
    }

    void AskForPage(Listing asked)
    {
        // A delayed call may bring a replaced listing, and enabling the tab again may come while
        // an answer is pending.
        if (asked != listing || asked.IsAsking || asked.IsComplete) return;
        asked.IsAsking = true;
        NetManager.Instance.GetRank(asked.Pages + 1, asked.Group.team_id, UIColiseumPanel.Reads<ArenaRankInfo[]>(Answered, Failed), Failed);

        void Answered(ArenaRankInfo[] page)
        {
            asked.IsAsking = false;
            if (Alive && asked == listing) AddPage(asked, page);
        }

        // Pages stays as it was, so the next UpdateUI asks for the same page again.
        void Failed() => asked.IsAsking = false;
    }

    void AddPage(Listing asked, ArenaRankInfo[] page)
    {
        var filled = asked.Rows.Count;
        asked.Rows.AddRange(page);
        asked.Pages++;
        // With pages of 30, three make 90, which is not yet more than EnoughRows, so a fourth is
        // requested.
        asked.IsComplete = page.Length == 0 || asked.Rows.Count > EnoughRows;
        ShowRows(asked, from: filled);
        // Only the first page scrolls to the top; later ones leave the reader's position.
        if (filled == 0) rankItemGroup.Node.Parent!.Get<ScrollView>()!.MoveTo(default);
        // When the tab is not running the chain ends here, and Enabled resumes it through
        // UpdateUI.
        if (Running) Later(SecondsBetweenPages, () => AskForPage(asked));
    }

    /// <param name="from">The rows before this one stay as they are.</param>
    void ShowRows(Listing shown, int from) => rankItemGroup.Fill(shown.Rows.Index(), (entry, row) =>
    {
        // Fill needs all rows, but after 30 old ones only entries from index 30 on are set up.
        if (row.Index >= from) entry.Init(row.Item, shown.Group);
    });
}
