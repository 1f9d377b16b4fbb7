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

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        cancelBtn.Clicked += () => cancelBtn.Active = false;
    }

    /// <summary>Lists those that the record keeps between two points.</summary>
    public void Init() => List([.. DungeonRun.Record.EctypeNowBlessList.Select(static kept => new EctypeSkillItem(kept.Key, kept.Value))]);

    /// <summary>Lists those of the fight that is on.</summary>
    public void InitTempBuff() => List([.. EctypeSkillManager.Instance.allEctypeSkill.Values]);

    void List(List<EctypeSkillItem> blessings)
    {
        cancelBtn.Active = false;
        var rows = Math.Min((blessings.Count + Columns - 1) / Columns, MostRows);
        body.Size = body.Size with { Y = BareHeight + rows * RowHeight };
        listParent.Fill(blessings, static (entry, taken) => entry.Fill(taken), tapped: taken => ShowDetail(taken.id));
    }

    void ShowDetail(int id)
    {
        popGo.Fill(StaticData.GetInfo<EctypeBuff>(id)!);
        cancelBtn.Active = true;
    }

    void IGalleryScreen.FillForGallery() => List([new(3, 2), new(10), new(21), new(17, 3), new(24), new(30), new(13)]);

    [GalleryState]
    void Detail()
    {
        List([new(30)]);
        ShowDetail(30);
    }
}

/// <summary>A blessing's picture with how often it was taken and, where there is room, its name and quality.</summary>
public sealed class BlessReviewOneItem : Button
{
    [Node] Image icon;
    [Node] Label blessName, quality, times;

    public int Key { get; private set; }

    public void Fill(EctypeSkillItem taken)
    {
        Key = taken.id;
        var row = StaticData.GetInfo<EctypeBuff>(Key)!;
        icon.Sprite = BlessCard.IconOf(row);
        blessName.Text = row.BuffName;
        quality.Text = row.BuffQ;
        quality.Color = Color.Parse(row.TextColor);
        times.Text = taken.count > 1 ? $"x{taken.count}" : "";
    }
}
