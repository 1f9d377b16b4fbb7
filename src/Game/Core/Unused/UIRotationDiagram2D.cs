using System.Numerics;

namespace Shanmen.Game;

/// <summary>A place in the ring.</summary>
/// <param name="Oder">Among the cards; the highest one is drawn in front.</param>
public readonly record struct ItemPosData(float X, float ScaleTimes, int Oder);

/// <summary>Shows the player's heroes as a ring of cards seen from the front. A drag to the side turns it by one card.</summary>
public sealed class UIRotationDiagram2D : Component
{
    readonly List<UIRotationDiagramItem> _items = [];
    ItemPosData[] _posData = [];
    List<HeroInfoItem> heroInfos = [];
    int heroListNowIndex;

    /// <summary>Room between two neighbours.</summary>
    public float Offset { get; set; } = 20;

    /// <summary>Sizes of the card at the back and of the one in front.</summary>
    public float ScaleTimeMin { get; set; } = 0.6f;
    public float ScaleTimeMax { get; set; } = 1;

    /// <summary>The hero in front.</summary>
    public HeroInfoItem? Chosen => heroInfos.ElementAtOrDefault(heroListNowIndex);

    /// <summary>Replaces the cards.</summary>
    public void Init()
    {
        foreach (var item in _items) ObjectPool.Instance?.Unspawn(item.Node);
        _items.Clear();
        heroInfos = SortHeroList();
        heroListNowIndex = 0;
        foreach (var hero in heroInfos)
        {
            var card = ObjectPool.Instance!.Spawn<UIRotationDiagramItem>("UIHeroItem", Const.UI + "KOV/HeroPanel/", Node)!;
            card.Init(hero, _items.Count, Change);
            _items.Add(card);
        }
        _posData = Places(_items.Count, _items.Count > 0 ? (Offset + _items[0].Node.Size.X) * _items.Count : 0);
        foreach (var item in _items.ToArray()) item.SetPosData(_posData[item.posId], atOnce: true);
    }

    /// <summary>The first hero of the line-up, who came after him, then the others by their keys.</summary>
    public static List<HeroInfoItem> SortHeroList()
    {
        var heroes = GameData.PlayerInfo.HeroListInfo.Values.ToList();
        var front = heroes.FindIndex(hero => hero.heroID == GameData.PlayerInfo.nowHeroID[0]);
        return front < 0 ? [.. heroes.OrderBy(hero => hero.heroID)] : [.. heroes[front..], .. heroes[..front].OrderBy(hero => hero.heroID)];
    }

    ItemPosData[] Places(int count, float length)
    {
        var scales = Enumerable.Range(0, count).Select(i => GetScaleTimes((float)i / count, ScaleTimeMax, ScaleTimeMin)).ToArray();
        var order = Enumerable.Range(0, count).OrderBy(i => scales[i]).ToList();
        return [.. scales.Select((scale, i) => new ItemPosData(GetX((float)i / count, length), scale, order.IndexOf(i)))];
    }

    /// <summary>How far to the side a place lies, after this share of the ring.</summary>
    public static float GetX(float radio, float length) =>
        IsShare(radio) ? length * radio switch { < 0.25f => radio, < 0.75f => 0.5f - radio, _ => radio - 1 } : 0;

    public static float GetScaleTimes(float radio, float max, float min) =>
        IsShare(radio) ? max - 2 * (max - min) * (radio < 0.5f ? radio : 1 - radio) : 0;

    static bool IsShare(float radio)
    {
        if (radio is >= 0 and <= 1) return true;
        App.Log.Error("当前比例必须是0-1的值");
        return false;
    }

    /// <summary>Turns the ring by one card, the way that a drag went.</summary>
    public void Change(float offset) => Change(offset > 0 ? 1 : -1);

    public void Change(int symbol)
    {
        if (_items.Count == 0) return;
        heroListNowIndex = (heroListNowIndex - symbol + _items.Count) % _items.Count;
        foreach (var item in _items)
        {
            item.posId = (item.posId + symbol + _items.Count) % _items.Count;
            item.SetPosData(_posData[item.posId], atOnce: false);
        }
    }
}

/// <summary>A card of the ring.</summary>
public sealed class UIRotationDiagramItem : Component, IDragTarget
{
    const float _aniTime = 0.3f;

    [Node] HeroFrame face;
    [Node] Label heroName;
    Action<float> _moveAction = static _ => { };
    float _offsetX;

    /// <summary>Its place in the ring.</summary>
    public int posId;

    public void Init(HeroInfoItem hero, int place, Action<float> moved)
    {
        posId = place;
        _moveAction = moved;
        var row = StaticData.GetInfo<HeroInfo>(hero.heroID)!;
        face.Figure = row.PrefabName;
        face.Level = $"LV{hero.Grade}";
        heroName.Text = row.Name;
    }

    public void SetPosData(ItemPosData data, bool atOnce)
    {
        Node.KillTweens();
        var seconds = atOnce ? 0 : _aniTime;
        Node.MoveTo(new(data.X, 0), seconds);
        Node.ScaleTo(data.ScaleTimes, seconds);
        App.Timers.AddTimeTask(() => Node.Index = data.Oder, seconds / 2, owner: this);
    }

    void IDragTarget.DragBegin(Vector2 world) => _offsetX = 0;

    void IDragTarget.Drag(Vector2 world, Vector2 change) => _offsetX += change.X;

    void IDragTarget.DragEnd(Vector2 world) => _moveAction(_offsetX);
}
