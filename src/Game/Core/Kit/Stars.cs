namespace Shanmen.Game;

/// <summary>Five stars, some of them lit.</summary>
public sealed class Stars : Component
{
    [Node] Image[] stars;
    int count;

    public int Count
    {
        get => count;
        set
        {
            count = value;
            for (var i = 0; i < stars?.Length; i++) stars[i].Sprite = i < value ? "Icon/star-on" : "Icon/star-off";
        }
    }

    protected override void Wake() => Count = count;
}
