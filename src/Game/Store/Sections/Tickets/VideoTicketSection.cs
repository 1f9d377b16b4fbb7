namespace Shanmen.Game.Store;

/// <summary>Says what tickets for videos are, and how many the player has.</summary>
public sealed class VideoTicketSection : StoreSection
{
    [Node] Price owned;

    protected override void Wake() => this.Listen(Refresh, Const.Event_GuanYingQuanCountChange);

    public override void Refresh() => owned.Set($"{Player.GuanYingQuanCount}");
}
