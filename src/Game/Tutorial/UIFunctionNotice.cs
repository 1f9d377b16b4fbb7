namespace Shanmen.Game;

/// <summary>Tells which features are open. Until openings are announced, a feature is open as soon as its level is reached.</summary>
public sealed class UIFunctionNotice
{
    public static bool IsUnlockFunction(FunctionType type) => GameData.PlayerInfo.FunctionTypes.Contains(type)
        || (StaticData.GetInfo<FunctionNoticeInfo>((int)type + 1) is { } row && GameData.PlayerInfo.MaxLevel >= row.Level);

    /// <summary>The same question.</summary>
    public static bool IsUnlockModule(FunctionType type) => IsUnlockFunction(type);

    /// <summary>The battle level that opens the feature.</summary>
    public static int GetUnlockModuleLevel(FunctionType type) => StaticData.GetInfo<FunctionNoticeInfo>((int)type + 1)?.Level ?? 0;

    /// <summary>Opens a feature before its level is reached.</summary>
    public static void Unlock(FunctionType type)
    {
        if (!IsUnlockFunction(type)) GameData.UnlockFunction(type);
    }
}
