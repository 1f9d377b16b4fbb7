using System.Globalization;
using Shanmen.Game.Bars;
using Shanmen.Game.Moments;
using Shanmen.Game.Store;

namespace Shanmen.Game.Battle;

/// <summary>
/// Shows a new player level and hands out its gifts. What was reached while something else was in front waits, and is handed
/// out together.
/// </summary>
public sealed class UILevelUpPanel : UIBase, IGalleryScreen
{
    /// <summary>Height of the frame without the gifts' lines, and of a line.</summary>
    const float BareHeight = 492, LineHeight = 64;

    [Node(Id = "body")] Node frame;
    /// <summary>The gifts' lines: three for the forge, one for inner power.</summary>
    [Node] Node t1, t2, t3, t4;
    [Node] Label level, max, count, fossilItem, magic, diamond;
    [Node] Button sure, doubleBtn, gotoAdBtn;

    /// <summary>Levels whose gifts are shown; more may be reached meanwhile.</summary>
    int shown;
    int magicValue = 100, diamondValue = 100;

    public override bool CanShow => FreeMoment.IsForOffers;

    /// <summary>Shows the gifts that wait, as soon as the battle is free.</summary>
    public static void Announce()
    {
        if (GameData.PlayerInfo.LvAwardsWaiting > 0 && Features.IsOpen(FunctionType.Forge))
            UIManager.Instance.ShowPopUp<UILevelUpPanel>(isQueue: true);
    }

    protected override void Wake()
    {
        sure.Clicked += () => GetAward(isDouble: false);
        doubleBtn.Clicked += () => ADManager.ShowRwAd("levelup_double_video", VideoLimit.None, () => GetAward(isDouble: true));
        gotoAdBtn.Clicked += UIYueKaPop.Open;
    }

    public override void Show()
    {
        base.Show();
        UpdateUI();
    }

    void UpdateUI()
    {
        var lv = GameData.Lv;
        shown = GameData.PlayerInfo.LvAwardsWaiting;
        var rows = StaticData.Rows<WorldLvInfo>().Where(row => row.Lv > lv - shown && row.Lv <= lv).ToArray();
        level.Text = Text(lv);
        level.Node.Scale = new(level.Text.Length > 2 ? 0.9f : 1);

        ShowForgeGifts(rows);

        t4.Active = Features.IsOpen(FunctionType.Hero);
        if (t4.Active)
        {
            magicValue = Math.Min(100, rows.Sum(row => (int)row.MP_h));
            magic.Text = "恢复内力" + Stressed(magicValue, "%");
        }
        diamondValue = rows.Sum(row => row.Yuanbao);
        diamond.Text = Text(diamondValue);
        // Whoever has the card fetches its daily ingots there.
        gotoAdBtn.Active = Guides.IsFinished(GuideType.UnlockStoreGuide);

        var lines = new[] { t1, t2, t3, t4 }.Count(static line => line.Active);
        frame.Size = frame.Size with { Y = BareHeight + lines * LineHeight };
    }

    void ShowForgeGifts(WorldLvInfo[] reached)
    {
        t1.Active = t2.Active = Features.IsOpen(FunctionType.Forge);
        // Few levels bring another stand.
        t3.Active = t1.Active && StaticData.GetInfo<WorldLvInfo>(reached[0].Lv - 1)?.Mineral_w < reached[^1].Mineral_w;
        max.Text = $"矿石最大值提升至{Stressed(reached.Max(row => row.Mineral_max))}个";
        count.Text = $"获得矿石{Stressed(reached.Sum(row => row.Mineral_gift))}个";
        fossilItem.Text = $"扩张锻造台到{Stressed(reached.Max(row => row.Mineral_w))}个";
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    static string Stressed(int number, string unit = "") => Marked.Gain($"<size=34>{number}{unit}</size>");

    /// <summary>Hands out what is shown, with twice the premium currency for who has watched a video.</summary>
    void GetAward(bool isDouble)
    {
        if (shown == 0) return;
        GameData.TakeLvAwards(shown);
        shown = 0;
        GameData.AddMagicPower(magicValue);
        GameData.AddDiamond(isDouble ? diamondValue * 2 : diamondValue, GetDiamondMethod.LevelUp, isUpdate: false);
        UICurrencyPnael.ShowIngots(diamond.Node.WorldPosition);
        if (isDouble) ADManager.UMSengEvent("level_jh_double_get", Text(GameData.Lv));
        // What was reached while it stood here follows at once.
        if (GameData.PlayerInfo.LvAwardsWaiting > 0) UpdateUI();
        else Hide();
    }

    public override void Hide()
    {
        Breath.Begin();
        base.Hide();
    }

    void IGalleryScreen.PrepareForGallery() => GameData.PlayerInfo.LvAwardsWaiting = 1;

    // ---- Nothing in the game calls this.

    /// <summary>Puts it away; the gifts go on waiting.</summary>
    public void Close() => Hide();
}
