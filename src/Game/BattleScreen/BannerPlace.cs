namespace Shanmen.Game.Battle;

/// <summary>Over the field there is room for one banner: a newer one ends the one before.</summary>
static class BannerPlace
{
    public static void ShowAlone(this Node banner)
    {
        foreach (var one in banner.Parent!.Children) one.Active = one == banner;
    }
}
