namespace Shanmen.Game.Dungeons;

/// <summary>Lists the blessings of the run; a tap on one shows its talisman.</summary>
public sealed class UIEctypeBlessReviewPop : UIBase, IGalleryScreen
{
    const int Columns = 4, MostRows = 3;
    const float BareHeight = 320, RowHeight = 196;

    [Node] Node body;
    [Node] Button closeBtn, cancelBtn;
    [Node] ItemList<BlessReviewOneItem> listParent;
    [Node] BlessCard popGo;

    /// <param name="blessings">Keys, and how often each was taken.</param>
    public static void Open(OrderedDictionary<int, int> blessings)
    {
        if (blessings.Count == 0) UIStoreTipsPop.Say("暂时没有祝福效果");
        else UIManager.Instance.ShowPopUp<UIEctypeBlessReviewPop>().Init(blessings);
    }

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        cancelBtn.Clicked += () => cancelBtn.Active = false;
    }

    void Init(OrderedDictionary<int, int> blessings)
    {
        cancelBtn.Active = false;
        var rows = Math.Min((blessings.Count + Columns - 1) / Columns, MostRows);
        body.Size = body.Size with { Y = BareHeight + rows * RowHeight };
        listParent.Fill(blessings, static (entry, taken) => entry.Fill(taken.Key, taken.Value), tapped: taken => ShowDetail(taken.Key));
    }

    void ShowDetail(int id)
    {
        popGo.Fill(StaticData.GetInfo<EctypeBuff>(id)!);
        cancelBtn.Active = true;
    }

    void IGalleryScreen.FillForGallery() => Init(new() { [3] = 2, [10] = 1, [21] = 1, [17] = 3, [24] = 1, [30] = 1, [13] = 1 });

    [GalleryState]
    void Detail()
    {
        Init(new() { [30] = 1 });
        ShowDetail(30);
    }
}

/// <summary>A blessing's picture with how often it was taken and, where there is room, its name and quality.</summary>
public sealed class BlessReviewOneItem : Button
{
    [Node] Image icon;
    [Node] Label blessName, quality, times;

    public int Key { get; private set; }

    public void Fill(int id, int count)
    {
        var row = StaticData.GetInfo<EctypeBuff>(Key = id)!;
        icon.Sprite = BlessCard.IconOf(row);
        blessName.Text = row.BuffName;
        quality.Text = row.BuffQ;
        quality.Color = Color.Parse(row.TextColor);
        times.Text = count > 1 ? $"x{count}" : "";
    }
}
