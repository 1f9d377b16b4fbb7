namespace Shanmen.Game;

/// <summary>The masks under which level, premium currency and medals are stored.</summary>
public sealed class EncryptionInfo
{
    public int LvKey, IngotKey, MedalKey;
    public int TreaDebirsKey; // unused
}

/// <summary>
/// The digests of level, premium currency and medals. Each begins as its own name, which means that none was written yet.
/// </summary>
public sealed class CheckInfo
{
    public string Lv = nameof(Lv), Ingot = nameof(Ingot), Medal = nameof(Medal);
    public string TreaDebirsKey = nameof(TreaDebirsKey); // unused
}
