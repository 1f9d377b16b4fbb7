namespace Shanmen.Game.Store;

/// <summary>Says what tickets for videos are, and how many the player has.</summary>
public sealed class VideoTicketSection : StoreSection
{
    [Node] Price owned;

    protected override void Wake() => this.Listen(ShowCount, Const.Event_GuanYingQuanCountChange);

    protected override void Enabled() => ShowCount();

    void ShowCount() => owned.Set($"{Player.GuanYingQuanCount}");
}
