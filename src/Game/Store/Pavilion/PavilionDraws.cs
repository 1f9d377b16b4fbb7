namespace Shanmen.Game.Store;

/// <summary>The buttons of one and of ten draws, for heroes or for gear.</summary>
public sealed class PavilionDraws : Component
{
    [Node] PriceButton once, ten;
    [Node] Label countDown;
    [Node] Node redPoint;

    /// <summary>Each action takes its own price.</summary>
    public void Sell(Action one, Action all)
    {
        once.OnClick = one;
        ten.OnClick = all;
        ten.ShowIngots(Pavilion.TenPrice);
    }

    /// <param name="secondsToFree">Below 0 the single draw is free; none where it never is.</param>
    public void ShowSingle(long? secondsToFree)
    {
        redPoint.Active = secondsToFree < 0;
        if (redPoint.Active) once.ShowFree();
        else once.ShowIngots(Pavilion.OnePrice);
        countDown.Node.Parent!.Active = secondsToFree >= 0;
        if (secondsToFree is long left and >= 0)
            countDown.Text = TimeUtil.GetSecondToFormat(left, autoCut: true, TimeSeparator.Chinese) + "后免费";
    }
}
