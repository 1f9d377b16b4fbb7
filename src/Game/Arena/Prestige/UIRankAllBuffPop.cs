/*
 * Shows the buffs in the player's record, one row with a countdown for each, and fits the pop-up's
 * height to them. Refresh and the buff event both lead to RefreshList, which refills the rows and
 * then measures by their count.
 */
using Shanmen.Game.Battle;

namespace Shanmen.Game.Arena;

/// <summary>The buffs from the prestige store that hold now.</summary>
public sealed class UIRankAllBuffPop : UIBase, IGalleryScreen
{
    const float BareHeight = 372, RowHeight = 138;

    [Node] Button closeBtn, yesBtn;
    [Node] ItemList<RankAllBuffItem> buffListParent;
    [Node] Node emptyText, body;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
        Listen(RefreshList, Const.Event_RankBuffListChange);
    }

    public override void Refresh()
    {
        RefreshList();
        // Only Refresh marks the buffs as seen; a refill through the event does not.
        UIGamePanel.Instance.MarkRankBuffsSeen();
    }

    void RefreshList()
    {
        buffListParent.Fill(GameData.PlayerInfo.ArenaInfo.rankBuffList.Values, static (entry, buff) => entry.Fill(buff));
        emptyText.Active = buffListParent.Count == 0;
        // An empty list keeps the height of one row: none or one gives 510, three give 786.
        body.Size = body.Size with { Y = BareHeight + RowHeight * Math.Max(buffListParent.Count, 1) };
    }

    void IGalleryScreen.PrepareForGallery()
    {
        foreach (var row in StaticData.Rows<RankStoreList>().Skip(1).Take(3))
            GameData.GetNewRankBuff(row.ID, RankBuffs.ChangeToSecond(row));
    }
}

/// <summary>A buff and the time that it has left.</summary>
public sealed class RankAllBuffItem : Component
{
    [Node] Image icon;
    [Node] Label buffName, bonus, time;

    public void Fill(RankStoreBuffData buff)
    {
        // Needs a table row for the buff's id, as the lines below use it unchecked.
        var row = StaticData.GetInfo<RankStoreList>(buff.id)!;
        icon.Sprite = RankBuffs.Icon(row);
        buffName.Text = row.BuffName;
        bonus.Text = $"{RankBuffs.Raised(row)} {Marked.Gain(RankBuffs.Bonus(row))}";
        // A buff got at 1000 with 600 seconds ends at 1600.
        time.CountDown(() => RankBuffs.End(buff), static left => TimeUtil.GetSecondToFormat(left, autoCut: false, TimeSeparator.Colon));
    }
}
