namespace Shanmen.Game;

/// <summary>Orders of lists.</summary>
public class SortTools
{
    /// <summary>Sorts in place, ascending with a max-heap and descending without; equal elements may change places.</summary>
    public static IList<T> HeapSort<T>(IList<T> list, bool isMaxHeap) where T : IComparable<T>
    {
        for (var i = list.Count / 2 - 1; i >= 0; i--) BuildHeap(list, i, list.Count, isMaxHeap);
        for (var end = list.Count - 1; end >= 1; end--)
        {
            Swap(list, 0, end);
            BuildHeap(list, 0, end, isMaxHeap);
        }
        return list;
    }

    /// <summary>Lets an element sink to its place in the first <paramref name="count"/> ones.</summary>
    public static void BuildHeap<T>(IList<T> list, int i, int count, bool isMaxHeap) where T : IComparable<T>
    {
        var sign = isMaxHeap ? 1 : -1;
        for (var child = 2 * i + 1; child < count; child = 2 * i + 1)
        {
            if (child + 1 < count && list[child].CompareTo(list[child + 1]) * sign < 0) child++;
            if (list[child].CompareTo(list[i]) * sign <= 0) return;
            Swap(list, i, child);
            i = child;
        }
    }

    public static void Swap<T>(IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);

    /// <summary>Shuffles in place; every order is equally likely.</summary>
    public void RandomWash<T>(IList<T> list)
    {
        for (var i = 0; i < list.Count; i++) Swap(list, i, App.Current.Random.Next(i, list.Count));
    }

    /// <summary>Moves the elements of an ascending list so that the largest stand in the middle.</summary>
    public static IList<T> GaussianDistribution<T>(IList<T> list)
    {
        var old = list.ToArray();
        for (var k = 0; k < old.Length; k++) list[k % 2 == 0 ? k / 2 : old.Length - (k + 1) / 2] = old[k];
        return list;
    }
}
