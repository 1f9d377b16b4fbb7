namespace Shanmen.Game;

/// <summary>The battle level at which a feature opens. Rows stand in the order in which the features open.</summary>
public sealed class FunctionNoticeInfo : Row
{
    /// <summary>The feature's <see cref="FunctionType"/> + 1.</summary>
    public int Function { get; init; }
    public int Level { get; init; }
}
