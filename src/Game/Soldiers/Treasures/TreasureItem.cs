namespace Shanmen.Game.Soldiers;

/// <summary>A treasure on its pedestal. Unlocked it floats and shines; locked it lies still and grey.</summary>
public sealed class TreasureItem : Component
{
    const float BobHeight = 4, BobSeconds = 2.4f, FlightSeconds = 1;

    [Node] public Button Btn;
    [Node] Image Icon;
    [Node] Label NameTF, LevelTF;
    [Node] Node place, EffectParent, RedPoint, SelectedImage;
    [Node] Effect standbyEffect;

    public TreasureItemData Data { get; private set; } = null!;

    public static string IconOf(TreasureItemData treasure) => "TreasurePanel/" + treasure.GetBaseInfo().Icon;

    protected override void Wake() => Btn.Clicked += OnItemClick;

    public void Init(TreasureItemData data)
    {
        if (Data?.Id != data.Id) standbyEffect.Play = $"effect_wulinmibao0{data.Id}_1";
        Data = data;
        NameTF.Text = data.GetBaseInfo().Name;
        LevelTF.Text = $"Lv{data.Level}";
        Icon.Sprite = IconOf(data);
        Icon.Node.Grey = data.IsLock;
        standbyEffect.Active = !data.IsLock;
        RedPoint.Active = data.IsCanUp();
    }

    public bool IsEqual(TreasureItemData data) => data == Data;

    void OnItemClick() => UITrainPanel.Instance!.treasurePanel.UpdateSelectedItem(this);

    /// <summary>It flares up, and light flies from it into the pearl.</summary>
    public void ShowUpEffect(LightTrails trails, Node pearl)
    {
        trails.Node.WorldPosition = place.WorldPosition;
        trails.Fly($"effect_wulinmibao0{Data.Id}", pearl, FlightSeconds);
    }

    public void ShowOrHideEffect(bool isShown) => EffectParent.Active = isShown;

    public void SwitchSelectedStatus(bool isSelected) => SelectedImage.Active = isSelected;

    // The id shifts the phase, so that the treasures don't bob in step.
    protected override void Step() =>
        Icon.Node.Y = Data.IsLock ? 0 : BobHeight * (float)Math.Sin(App.Clock.Time / BobSeconds * Math.Tau + Data.Id);

    // ---- Nothing in the game calls this.

    /// <summary>Goes straight to its next level. The altar has the player choose it first, so no button leads here.</summary>
    public void UpEvent()
    {
        if (Data.IsLock) UIStoreTipsPop.Say($"{Data.GetBaseInfo().UnLock}关解锁");
        else UITreasureUpPop.Open(Data);
    }
}
