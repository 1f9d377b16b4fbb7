namespace Shanmen.Game.Tests;

/// <summary>Every table loads: no file or column missing, none unknown, no key twice, no text where a number belongs.</summary>
sealed class TablesLoad : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) => Tables.Of(content).Faults;
}
