namespace Shanmen.Game;

/// <summary>Draws in which some outcomes are likelier than others.</summary>
public static class WeightedPick
{
    /// <summary>One of the candidates, all equally likely. There must be one.</summary>
    public static T PickAny<T>(this IReadOnlyList<T> candidates) => candidates[App.Current.Random.Next(candidates.Count)];

    /// <summary>One of the candidates, each as likely as its weight; none where nothing weighs anything.</summary>
    public static T? Pick<T>(this IReadOnlyCollection<T> candidates, Func<T, int> weight) where T : class
    {
        var sum = candidates.Sum(weight);
        if (sum <= 0) return null;
        var drawn = App.Current.Random.Next(sum);
        return candidates.First(candidate => (drawn -= weight(candidate)) < 0);
    }
}
