/*
 * Init stores an offer and a callback, and two panels then ask in turn: Practice_Button swaps
 * firstTips for nextTips, and yesBtn hands the stored offer to the callback and hides the pop-up.
 * Ask is the one place that replaces the offer, and it redraws the gains and both rows with it, so
 * what is shown and what is handed over stay the same.
 */
namespace Shanmen.Game.Soldiers;

/// <summary>Tells what a retreat brings and what it takes, and asks twice.</summary>
public sealed class UIReclusionHintPop : UIBase, IGalleryScreen
{
    [Node] Button closeBtn, Practice_Button, Cancel_Button, yesBtn, thinkBtn;
    [Node] Node firstTips, nextTips;
    [Node] Label title;
    [Node] RetreatGains gains;
    [Node] ValueRow levelRow, gradeRow;

    RetreatOffer offer = null!;
    Action<RetreatOffer> agreed = null!;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        Cancel_Button.Clicked += Hide;
        thinkBtn.Clicked += Hide;
        Practice_Button.Clicked += NextTips;
        yesBtn.Clicked += Practice;
        // Keeps only the kind of the old offer and has the rest worked out anew. It leaves the
        // panels alone, so a player at the second question stays there.
        Listen(() => Ask(RetreatOffer.Now(offer.Kind)), Const.Event_LevelChange);
    }

    /// <summary>The action runs with what he has been promised last.</summary>
    public void Init(RetreatOffer offer, Action<RetreatOffer> agreed)
    {
        this.agreed = agreed;
        title.Text = offer.Kind == TraimType.AdvancedPractice ? "高阶修炼" : "低阶修炼";
        firstTips.Active = true;
        nextTips.Active = false;
        Ask(offer);
    }

    void Ask(RetreatOffer promised)
    {
        offer = promised;
        gains.Fill(offer);
        var soldiers = GameData.PlayerInfo.SoldierList;
        levelRow.Fill($"{GameData.PlayerInfo.Level}", $"{GameData.LevelAfterRetreat}");
        // Shows the best grade among the kinds: 3, 7 and 5 give Lv.7. Max would throw on an empty
        // list, so an empty one counts as grade 1.
        gradeRow.Fill($"Lv.{soldiers.Values.Select(static kind => kind.Grade).DefaultIfEmpty(1).Max()}",
            $"Lv.{soldiers.Keys.Select(GameData.GradeAfterRetreat).DefaultIfEmpty(1).Max()}");
    }

    void NextTips()
    {
        firstTips.Active = false;
        nextTips.Active = true;
    }

    void Practice()
    {
        agreed(offer);
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init(RetreatOffer.Now(TraimType.LowOrder), static _ => { });

    [GalleryState]
    void SecondQuestion()
    {
        Init(RetreatOffer.Now(TraimType.AdvancedPractice), static _ => { });
        NextTips();
    }
}
