namespace Shanmen.Game;

/// <summary>The player's group in the arena, as the server tells it.</summary>
public sealed class ArenaGroupInfo
{
    /// <summary>A <see cref="RankType"/>.</summary>
    public int stage;
    public int team_id;
    public int rank;
    /// <summary>The player's name there, which may not be the one he chose; empty from a server that doesn't tell.</summary>
    public string name = "";
    /// <summary>When the season began, in seconds since 1970.</summary>
    public long team_start_time;
    /// <summary>When it is settled; 0 from a server that doesn't tell.</summary>
    public long team_end_time;
    public ArenaRankInfo[] top_three_info = [];
    /// <summary>Above 0: the rank in a season that has ended and is still to be paid.</summary>
    public int close_rank;
    public int like_num; // unread
    /// <summary>The stage of that season.</summary>
    public int close_stage;
}

/// <summary>A player of the arena.</summary>
public sealed class ArenaInfo
{
    public string matcher_id = "";
    public int rank;
    public string name = "";
    public string head_image_url = "";
    /// <summary>Battle power, as it is shown.</summary>
    public string fighting = "";
    /// <summary>An <see cref="ArenaBattleData"/> as JSON, or nothing.</summary>
    public string battle_data = "";
}

/// <summary>A line of the ranking.</summary>
public sealed class ArenaRankInfo
{
    public int rank;
    public string head_image_url = "";
    public string name = "";
    public string fighting = "";
    /// <summary>As in <see cref="ArenaInfo"/>; the first hero in it is his portrait.</summary>
    public string battle_data = "";
}

/// <summary>A fought duel.</summary>
public sealed class ArenaLogInfoItem
{
    public string winner_id = "", winner_name = "", loser_id = "", loser_name = "";
    public string winner_fighting = "", loser_fighting = "";
    public string winner_battle_data = "", loser_battle_data = "";
    public int winner_rank, loser_rank;
    public long log_time;
    public int stage;
    public string winner_head_image_url = "", loser_head_image_url = "";
}

/// <summary>Soldiers and heroes with whom a player stands in the arena, for other players to fight.</summary>
public sealed class ArenaBattleData
{
    public List<PlantInfo> soldierInfo = [];
    /// <summary>Battle power of each of the soldiers.</summary>
    public List<string> soldierBattle = [];
    public List<HeroInfoItem> heroInfoItems = [];
    /// <summary>The skin of each of the soldiers; may be shorter.</summary>
    public List<int> soldierSkinInfo = [];
}
