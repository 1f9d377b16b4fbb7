namespace Shanmen.Game.Arena;

/// <summary>A line of the ranking, with what its rank would bring at the season's end.</summary>
public sealed class UIArenaRankInfoItem : ContenderView
{
    const int Medals = 3;

    [Node] Image bg, rankImage;
    [Node] Label rankText;
    [Node] ItemList<ArenaAwardSlot> awards;

    /// <summary>It is the player's own line below the list, which has a ground of its own.</summary>
    public bool IsPlayer { get; set; }

    public void Init(ArenaRankInfo row, ArenaGroupInfo group)
    {
        Show(row, group);
        var hasMedal = row.rank is >= 1 and <= Medals;
        rankText.Text = hasMedal ? "" : $"{row.rank}";
        rankImage.Sprite = hasMedal ? "ColiseumPanel/Ranking0" + row.rank : "";
        bg.Active = !IsPlayer && (hasMedal || row.rank % 2 == 1);
        bg.Sprite = "ColiseumPanel/Ranking_List" + (hasMedal ? "0" + row.rank : "");
        awards.Fill(Seasons.GetAwardList(row.rank, group.stage), static (slot, goods) => slot.Fill(goods.Line()));
    }
}

/// <summary>A reward without a frame, for narrow lines.</summary>
public sealed class ArenaAwardSlot : Component
{
    [Node] Image icon;
    [Node] Label count;

    public void Fill(StoreOneGoods line)
    {
        icon.Sprite = line.Sprite;
        count.Text = line.CountText;
    }
}
