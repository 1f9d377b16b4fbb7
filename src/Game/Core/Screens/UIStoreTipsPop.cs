using System.Numerics;

namespace Shanmen.Game;

/// <summary>The short message of the whole game: a plate that pops in, stays for a second and goes by itself.</summary>
public sealed class UIStoreTipsPop : UIBase, IGalleryScreen
{
    const float PopSeconds = 0.2f, StaySeconds = 1;

    [Node] Node pop, frame;
    [Node] Label text;
    Tween? tween;

    /// <summary>Shows a message, at the usual place or so far from it.</summary>
    public static void Say(string message, Vector2 pos = default) =>
        UIManager.Instance.ShowPopUp<UIStoreTipsPop>().Init(message, pos);

    /// <summary>Shows a message at a point of the page.</summary>
    public static void SayAt(Vector2 point, string message)
    {
        var toast = UIManager.Instance.ShowPopUp<UIStoreTipsPop>();
        toast.Init(message, point - toast.pop.Parent!.WorldPosition);
    }

    /// <summary>Shows a message below the one that shows, instead of in its place.</summary>
    public static void SayAlso(string message, Vector2 pos = default)
    {
        var said = UIManager.Instance.GetBase<UIStoreTipsPop>() is { Active: true } toast ? toast.text.Text : null;
        var fitsBelow = said is not null && !said.Contains('\n') && said != message;
        Say(fitsBelow ? $"{said}\n{message}" : message, pos);
    }

    public void Init(string str, Vector2 pos = default)
    {
        text.Text = str;
        // The plate holds one to three lines.
        frame.Size = new Vector2(Math.Max(360, text.PreferredSize.X + 150), text.PreferredSize.Y + 34);
        frame.Position = pos;
    }

    public override void Show()
    {
        base.Show();
        if (tween is not null) return;
        pop.Scale = Vector2.Zero;
        pop.Position = Vector2.Zero;
        tween = pop.ScaleTo(1, PopSeconds).SetEase(Ease.InOutQuart).OnComplete(FadeOut);
    }

    void FadeOut() =>
        tween = pop.ScaleTo(0, PopSeconds).Delay(StaySeconds).SetEase(Ease.InOutQuart).OnComplete(Close);

    void Close()
    {
        tween = null;
        Hide();
    }

    void IGalleryScreen.FillForGallery() => Init("材料不足");
}
