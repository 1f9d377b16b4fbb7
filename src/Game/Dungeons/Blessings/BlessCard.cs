/*
 * Paints a blessing's table row onto a card: its rank picks the paper, the row gives picture,
 * words and colour. Call ShowChosen after Fill, since Fill clears the choice.
 */
using System.Globalization;

namespace Shanmen.Game.Dungeons;

/// <summary>A blessing as a talisman on its cord.</summary>
public sealed class BlessCard : Button
{
    [Node] Image paper, icon;
    [Node] Label quality, blessName, describe;
    [Node] Node light, chosenFrame, video;

    /// <summary>0 for a common blessing, 2 for an epic one.</summary>
    public static int RankOf(EctypeBuff row) => row.BuffQ switch { "稀有" => 1, "史诗" => 2, _ => 0 };

    public static string IconOf(EctypeBuff row) => "TurbulentPnael/" + row.BuffIcon;

    public void Fill(EctypeBuff row, bool costsVideo = false)
    {
        // The switch binds tighter than the plus, so it picks by rank: 1 gives card-rare.
        paper.Sprite = "TurbulentPnael/card-" + RankOf(row) switch { 0 => "common", 1 => "rare", _ => "epic" };
        icon.Sprite = IconOf(row);
        quality.Text = row.BuffQ;
        quality.Color = Color.Parse(row.TextColor);
        blessName.Text = row.BuffName;
        // The description is itself a format, where {0} to {2} take the three parameters; a higher
        // index throws.
        describe.Text = string.Format(CultureInfo.InvariantCulture, row.BuffDescribe, row.Parameter1, row.Parameter2, row.Parameter3);
        video.Active = costsVideo;
        ShowChosen(false);
    }

    public void ShowChosen(bool isChosen) => light.Active = chosenFrame.Active = isChosen;
}
