using System.Numerics;

namespace Shanmen.Game.Tests;

public class ToolsTests
{
    [Theory]
    [InlineData("0", "0")]
    [InlineData("999999", "999999")]
    [InlineData("1000000", "1.000A")]
    [InlineData("1999999.75", "1.999A")]
    [InlineData("12800000", "12.80A")]
    [InlineData("999999999", "999.9A")]
    [InlineData("1000000000", "1.000B")]
    [InlineData("-1234567", "-1.234A")]
    public void AmountsShowFourDigits(string amount, string shown) => Assert.Equal(shown, Tools.Format(amount));

    [Fact]
    public void SuffixesGoOnWithTwoLetters()
    {
        Assert.Equal("1.000Z", Tools.Format(BigInteger.Pow(10, 81)));
        Assert.Equal("10.00AA", Tools.Format(BigInteger.Pow(10, 85)));
        Assert.Equal("1.000BA", Tools.Format(BigInteger.Pow(10, 84 + 26 * 3)));
    }

    [Fact]
    public void TableTextsBecomeNumbers()
    {
        Assert.Equal(99, Tools.ToInt("99.9%"));
        Assert.Equal(0, Tools.ToFloat(""));
        Assert.Equal("15.5", Tools.GetNum("攻击 +15.5%"));
        Assert.Equal(2, Tools.GetDecimals("1.25"));
        Assert.Equal("-150", Tools.Add("100", -250));
        Assert.Equal(12_000_000, Tools.ToBigNum("12C", isLetter: true));
        Assert.Equal(-2, Tools.ToBigNum(-2.9));
    }

    [Fact]
    public void ListsAreSortedAndReordered()
    {
        Assert.Equal([1, 2, 3, 5, 8], SortTools.HeapSort(new List<int> { 3, 1, 8, 2, 5 }, isMaxHeap: true));
        Assert.Equal([8, 5, 3, 2, 1], SortTools.HeapSort(new List<int> { 3, 1, 8, 2, 5 }, isMaxHeap: false));
        Assert.Equal([1, 3, 5, 6, 4, 2], SortTools.GaussianDistribution(new List<int> { 1, 2, 3, 4, 5, 6 }));
    }
}
