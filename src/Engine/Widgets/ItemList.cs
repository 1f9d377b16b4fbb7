using System.Collections;

namespace Shanmen.Engine;

/// <summary>
/// The entries below a node, or in the content of a scroll view; a <c>[Node]</c> field of this type takes that node. Entries are
/// copies of the one that the layout puts there, else of the layout named like their class. They are used again in their places,
/// so filling one sets all that it shows. None shows before the first filling.
/// </summary>
public sealed class ItemList<TEntry> : IReadOnlyList<TEntry> where TEntry : Component
{
    readonly List<TEntry> entries;

    /// <summary>Entries to whose buttons a filling has added listeners.</summary>
    readonly HashSet<TEntry> grown = [];

    public ItemList(Node node)
    {
        Node = node.Get<ScrollView>()?.Content ?? node;
        entries = [.. Node.Children.Select(static child => child.Get<TEntry>()).OfType<TEntry>()];
        foreach (var entry in entries) entry.Active = false;
    }

    /// <summary>The parent of the entries.</summary>
    public Node Node { get; }

    /// <summary>The entries that show.</summary>
    public int Count { get; private set; }

    public TEntry this[int index] => index < Count ? entries[index] : throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>Shows an entry for each row, awake where the list shows, and has them placed at once.</summary>
    /// <param name="tapped">For entries that are buttons. Buttons inside an entry take <see cref="Button.OnClick"/>.</param>
    public void Fill<TRow>(IEnumerable<TRow> rows, Action<TEntry, TRow> fill, Action<TRow>? tapped = null)
    {
        TRow[] all = [.. rows];
        Resize(all.Length);
        for (var i = 0; i < all.Length; i++)
        {
            var entry = entries[i];
            var row = all[i];
            var listeners = ListenersOf(entry);
            fill(entry, row);
            // Parts may add listeners in the first filling, when they wake.
            if (ListenersOf(entry) > listeners && !grown.Add(entry))
                Node.Tree.App.Log.Error($"{entry.Node}: Clicked += belongs into Wake, or each filling adds a listener. Use OnClick.");
            if (tapped is not null) ButtonOf(entry).OnClick = () => tapped(row);
        }
        Stack.PlaceAround(Node);
    }

    public void Clear() => Resize(0);

    void Resize(int count)
    {
        for (var i = count; i < Count; i++)
        {
            entries[i].Active = false;
            entries[i].Node.StopAll();
        }
        while (entries.Count < count) entries.Add(Make());
        Count = count;
        for (var i = 0; i < count; i++) entries[i].Active = true;
    }

    TEntry Make()
    {
        var tree = Node.Tree;
        var made = entries.FirstOrDefault()?.Node.Source?.Build(tree) ?? Layouts.Of(tree.App.Content).Make(tree, typeof(TEntry).Name, null);
        made.SetParent(Node);
        return made.Get<TEntry>()!;
    }

    /// <summary>Those of its button that has the most: a list inside the entry may gain buttons at every filling.</summary>
    static int ListenersOf(TEntry entry) => entry.Node.All<Button>().Max(static button => (int?)button.Listeners) ?? 0;

    static Button ButtonOf(TEntry entry) => entry.Get<Button>() ?? throw new InvalidOperationException($"{entry.Node} is no button.");

    public IEnumerator<TEntry> GetEnumerator() => entries.GetRange(0, Count).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
