namespace Shanmen.Game.Battle;

/// <summary>The short banners over the field: a boss comes, a boss is beaten, a dungeon begins.</summary>
public sealed class UIBossHint : Component
{
    const float Seconds = 2, OpenSeconds = 0.2f, CloseSeconds = 0.25f, FallSeconds = 0.45f;

    /// <summary>The boss's wave, a great boss with his figure, the beaten boss, the dungeon.</summary>
    [Node] Node bossHint, bossHint2, bossHint3, ectypeStartUI;
    [Node] Figure bossGo;

    int closeTask;

    /// <summary>A boss is falling, or the banner of his defeat is up.</summary>
    public bool IsCelebrating { get; private set; }

    /// <summary>A boss's wave begins; a great boss shows himself.</summary>
    /// <param name="name">The great boss's figure.</param>
    public void Show(bool isBoss, string name)
    {
        if (isBoss) bossGo.Drawing = name;
        Show(isBoss ? bossHint2 : bossHint);
    }

    /// <summary>The boss is beaten. He falls before the banner covers him.</summary>
    public void ShowPass()
    {
        IsCelebrating = true;
        App.Timers.DeleteTimeTask(closeTask);
        closeTask = App.Timers.AddTimeTask(() => Show(bossHint3), FallSeconds, owner: this);
    }

    public void ShowEctypeStartAnim() => Show(ectypeStartUI);

    void Show(Node banner)
    {
        Node.ShowAlone();
        IsCelebrating = banner == bossHint3;
        foreach (var one in (ReadOnlySpan<Node>)[bossHint, bossHint2, bossHint3, ectypeStartUI]) one.Active = one == banner;
        // The brush sweeps over the field, then the words strike it.
        var stroke = banner.Children[0];
        var words = banner.Children[^1];
        Node.KillTweens();
        stroke.KillTweens();
        words.KillTweens();
        Node.Alpha = 1;
        stroke.Scale = new(0.05f, 1);
        words.Scale = new(1.7f);
        words.Alpha = 0;
        stroke.ScaleTo(1, OpenSeconds);
        words.FadeTo(1, 0.08f).Delay(OpenSeconds * 0.7f);
        words.ScaleTo(1, 0.18f).Delay(OpenSeconds * 0.7f).SetEase(Ease.InQuad);
        Node.FadeTo(0, CloseSeconds).Delay(Seconds - CloseSeconds);
        App.Timers.DeleteTimeTask(closeTask);
        closeTask = App.Timers.AddTimeTask(Close, Seconds, owner: this);
    }

    public void Close() => Active = IsCelebrating = false;
}
