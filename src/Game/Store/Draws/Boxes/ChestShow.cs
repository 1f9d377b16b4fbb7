namespace Shanmen.Game.Store;

/// <summary>A chest falls onto the dais of the vault, rocks and flies open.</summary>
public abstract class ChestShow : DrawShow
{
    /// <summary>Moments of the chest's effect.</summary>
    const float LandsAt = 0.2f, RocksAt = 0.45f, OpensAt = 1.05f;

    /// <param name="metal">1 is bronze, 3 is gold.</param>
    /// <param name="quality">Colours the light that comes out.</param>
    protected void Play(Effect chest, int metal, Effect light, int quality)
    {
        chest.Play = $"effect_baoxiang_{metal}";
        light.Play = $"gear_light_{quality}";
        light.Active = false;
        Rehearsal.Instance.Show(chest.Play);
        Rehearsal.Instance.Show(light.Play);
        Begin()
            .Wait(LandsAt).Call(() => Bang("drum"))
            .Wait(RocksAt - LandsAt).Call(() => AudioManager.Play("draw1"))
            .Wait(OpensAt - RocksAt).Call(() =>
            {
                light.Active = true;
                Bang("draw3");
            });
    }
}
