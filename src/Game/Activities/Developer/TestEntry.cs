using System.Globalization;
using System.Numerics;

namespace Shanmen.Game.Activities;

/// <summary>A field for numbers, parted by spaces, and the button that does something with them.</summary>
public sealed class TestEntry : Component
{
    [Node] InputField input;
    [Node] Button button;

    /// <summary>What it does. Where the field holds anything but numbers, or nothing, nothing happens.</summary>
    public void DoesWithAnySize(Action<BigInteger> action) => button.Clicked += () =>
    {
        if (Numbers() is [var first, ..]) action(first);
    };

    /// <summary>The same with a number that must fit the record's counters.</summary>
    public void Does(Action<int> action) => Does((first, _, _) => action(first));

    /// <summary>The same with several numbers; missing ones are 0.</summary>
    public void Does(Action<int, int, int> action) => button.Clicked += () =>
    {
        if (Numbers() is { Length: > 0 } numbers && numbers.All(static number => number >= int.MinValue && number <= int.MaxValue))
            action(At(0), At(1), At(2));

        int At(int i) => (int)numbers.ElementAtOrDefault(i);
    };

    BigInteger[]? Numbers()
    {
        var words = input.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new BigInteger[words.Length];
        for (var i = 0; i < words.Length; i++)
            if (!BigInteger.TryParse(words[i], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out numbers[i])) return null;
        return numbers;
    }
}
