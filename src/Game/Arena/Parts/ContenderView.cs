using System.Globalization;

namespace Shanmen.Game.Arena;

/// <summary>A card, banner or row that stands for a player of the arena: his face, name and battle power.</summary>
public abstract class ContenderView : Component
{
    const int LongestName = 6;

    [Node] Image head;
    [Node] Label name, battleText;

    /// <param name="headAddress">Where a picture of his own lies, which then covers his first hero's face.</param>
    protected void Show(string playerName, string fighting, ArenaBattleData lineUp, string headAddress)
    {
        var letters = new StringInfo(playerName);
        name.Text = letters.LengthInTextElements > LongestName ? letters.SubstringByTextElements(0, LongestName) + "..." : playerName;
        battleText.Text = fighting;
        head.Sprite = LineUps.Portrait(lineUp);
        head.Node.Find<Photo>()!.Load(headAddress);
    }

    /// <summary>The player's own line of the ranking shows him as he is now, not as the server last saw him.</summary>
    protected void Show(ArenaRankInfo row, ArenaGroupInfo group)
    {
        if (row.rank == group.rank || row.name == UIColiseumPanel.Instance.NameHere)
            Show(row.name, UIColiseumPanel.GetBattle(), LineUps.GetArenaBattleData(), GameData.PlayerInfo.Head);
        else Show(row.name, row.fighting, LineUps.Read(row.battle_data), row.head_image_url);
    }
}
