namespace Shanmen.Game.Store;

/// <summary>The store's page of packs.</summary>
public sealed class PacksTab : Component;
