namespace Shanmen.Game;

/// <summary>A component that answers both to being handed out by a pool and to being taken back.</summary>
public abstract class ReusbleObject : Component, IReusable
{
    public abstract void OnSpawn();
    public abstract void OnUnspawn();
}
