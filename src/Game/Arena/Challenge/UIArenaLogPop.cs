/*
 * Requests the player's duels at each refresh and lists them, or shows a note when there are none
 * or the request fails. Each request carries the number of its showing, and an answer is used only
 * while the panel runs and that number is still the latest. ShowNote also sets the panel's height,
 * so it has to run after the list has changed.
 */
namespace Shanmen.Game.Arena;

/// <summary>The player's latest duels, the newest at the top.</summary>
public sealed class UIArenaLogPop : UIBase, IGalleryScreen
{
    /// <summary>What the panel needs around the duels, and between which heights it follows their number.</summary>
    const float FrameHeight = 280, LeastHeight = 560, MostHeight = 1070;

    [Node] Button closeBtn;
    [Node] ItemList<UIArenaLogItem> group;
    [Node] Label emptyText;
    [Node] Node body, emptyPicture;

    /// <summary>An answer that was asked for at an earlier showing is dropped.</summary>
    int showings;

    protected override void Wake() => closeBtn.Clicked += Hide;

    public override void Refresh()
    {
        CleanList();
        Request();
    }

    void CleanList()
    {
        group.Clear();
        ShowNote("");
    }

    void Request()
    {
        // If the log is refreshed twice before an answer comes, the first answer carries 1 while
        // showings is 2, and it is dropped.
        var showing = ++showings;
        NetManager.Instance.GetPvpLog(UIColiseumPanel.Reads<ArenaLogInfoItem[]>(Answered, Failed), Failed);

        void Answered(ArenaLogInfoItem[] duels)
        {
            if (Running && showing == showings) UpdateUI(duels);
        }

        void Failed()
        {
            if (Running && showing == showings) GetPvpLogFill();
        }
    }

    void GetPvpLogFill() => ShowNote("战报还没有送到，请稍后再来");

    void UpdateUI(ArenaLogInfoItem[] duels)
    {
        // Called by its class name because duels.Reverse() on an array can bind to the span
        // version, which reverses in place and returns nothing.
        group.Fill(Enumerable.Reverse(duels), static (row, duel) => row.Init(duel));
        group.Node.Parent!.Get<ScrollView>()!.MoveTo(default);
        ShowNote(duels.Length == 0 ? "还没有交过手，去挑战一场吧" : "");
    }

    void ShowNote(string note)
    {
        emptyText.Text = note;
        emptyPicture.Active = note.Length > 0;
        // A list 500 high gives 780. An empty one gives 280, raised to 560, and one of 900 gives
        // 1180, cut to 1070.
        var listHeight = group.Count > 0 ? group.Node.Size.Y : 0;
        body.Size = body.Size with { Y = Math.Clamp(FrameHeight + listHeight, LeastHeight, MostHeight) };
    }

    void IGalleryScreen.PrepareForGallery() => GameData.SavePlayerId("259918");

    [GalleryState]
    void Fought()
    {
        // Makes a request still under way outdated, so that its answer cannot replace the
        // examples.
        showings++;
        UpdateUI([.. StaticData.Rows<HeroInfo>().Take(8).Select(Example)]);
    }

    [GalleryState]
    void FoughtThrice()
    {
        showings++;
        UpdateUI([.. StaticData.Rows<HeroInfo>().Take(3).Select(Example)]);
    }

    static ArenaLogInfoItem Example(HeroInfo hero, int place)
    {
        var lineUp = LineUps.Write(new() { heroInfoItems = [new() { heroID = hero.ID }] });
        // Places 0, 3 and 6 are lost and the others won, which shows both kinds of row.
        var duel = new ArenaLogInfoItem { winner_id = place % 3 == 0 ? "rival" : GameData.PlayerInfo.PlayerId };
        duel.winner_name = duel.loser_name = hero.Name;
        duel.winner_fighting = duel.loser_fighting = $"{place + 7}.36A";
        duel.winner_battle_data = duel.loser_battle_data = lineUp;
        duel.winner_rank = duel.loser_rank = 100 - 12 * place;
        return duel;
    }
}

/// <summary>A duel of the log: how it ended for the player, and whom he met.</summary>
public sealed class UIArenaLogItem : ContenderView
{
    [Node] WordArt result;
    [Node] Label rankText;

    public void Init(ArenaLogInfoItem duel)
    {
        // The record names winner and loser, not player and rival, so the rival's details come
        // from the loser's fields after a win and from the winner's after a loss.
        var isWon = duel.winner_id == GameData.PlayerInfo.PlayerId;
        result.Word = isWon ? "Text_Victory" : "Text_Fail";
        rankText.Text = $"{(isWon ? duel.loser_rank : duel.winner_rank)}";
        if (isWon) Show(duel.loser_name, duel.loser_fighting, LineUps.Read(duel.loser_battle_data), duel.loser_head_image_url);
        else Show(duel.winner_name, duel.winner_fighting, LineUps.Read(duel.winner_battle_data), duel.winner_head_image_url);
    }
}
