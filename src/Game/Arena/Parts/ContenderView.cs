using System.Globalization;

namespace Shanmen.Game.Arena;

/// <summary>A card, banner or row that stands for a player of the arena: his face, name and battle power.</summary>
public abstract class ContenderView : Component
{
    const int LongestName = 6;

    [Node] Image head;
    [Node] Label name, battleText;

    protected void Show(string playerName, string fighting, ArenaBattleData lineUp)
    {
        var letters = new StringInfo(playerName);
        name.Text = letters.LengthInTextElements > LongestName ? letters.SubstringByTextElements(0, LongestName) + "..." : playerName;
        battleText.Text = fighting;
        head.Sprite = LineUps.Portrait(lineUp);
    }

    /// <summary>The player's own line of the ranking shows him as he is now, not as the server last saw him.</summary>
    protected void Show(ArenaRankInfo row, ArenaGroupInfo group)
    {
        if (row.rank == group.rank || row.name == GameData.PlayerInfo.Name) Show(row.name, StaticData.GetAllBattle(), LineUps.Own());
        else Show(row.name, row.fighting, LineUps.Read(row.battle_data));
    }
}
