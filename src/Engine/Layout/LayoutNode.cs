using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Shanmen.Engine;

/// <summary>One node of a layout, read and checked, ready to be built any number of times.</summary>
public sealed class LayoutNode
{
    // Arrays, not lists: the game has some twenty thousand of these nodes, and most have one entry or none.
    (int Component, PropertyInfo Property, object Value)[] properties = [];
    Action<Node>[] places = [];
    IdScope[] seenFrom;
    string name;
    string? id;
    bool sized;

    /// <param name="writtenIn">The layout to which the node's id belongs.</param>
    internal LayoutNode(string kind, IdScope writtenIn)
    {
        name = kind;
        seenFrom = [writtenIn];
    }

    /// <summary>Each component with the layout that put it here, whose ids its fields take.</summary>
    internal (Type Type, IdScope Scope)[] Components { get; private set; } = [];
    internal List<LayoutNode> Children { get; } = [];

    internal void AddComponent(Type type, IdScope scope) => Components = [.. Components, (type, scope)];

    internal bool Is(string wanted, IdScope scope) => id == wanted && seenFrom.Contains(scope);

    /// <summary>Lets the user of a kit part see the part's nodes of this id; false where it has none.</summary>
    internal bool Publish(string published, IdScope part, IdScope user)
    {
        var isFound = Is(published, part);
        if (isFound && !seenFrom.Contains(user)) seenFrom = [.. seenFrom, user];
        foreach (var child in Children) isFound |= child.Publish(published, part, user);
        return isFound;
    }

    internal void Set(string key, string value, string line)
    {
        try
        {
            if (!SetNode(key, value) && !SetComponent(key, value))
                throw new LayoutException($"{line}: {name} has no \"{key}\".");
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            throw new LayoutException($"{line}: {key}=\"{value}\" can't be read. {failure.Message}");
        }
    }

    bool SetNode(string key, string value)
    {
        switch (key)
        {
            case "id": id = name = value; break;
            case "name": name = value; break;
            case "at": Place(Values.Vector(value), static (node, at) => node.Anchored = at); break;
            case "size": Place(Values.Vector(value), static (node, size) => node.SizeDelta = size); sized = true; break;
            case "box": Box(Sprite.Numbers(value)); break;
            case "anchor":
                var anchor = Values.Anchor(value);
                Place(anchor, static (node, anchor) => (node.AnchorMin, node.AnchorMax) = anchor);
                sized |= anchor.Min != anchor.Max;
                break;
            case "pivot": Place(Values.Anchor(value).Min, static (node, pivot) => node.Pivot = pivot); break;
            case "scale": Place(Values.Vector(value), static (node, scale) => node.Scale = scale); break;
            case "turn": Place(Values.Number(value), static (node, turn) => node.Rotation = turn); break;
            case "alpha": Place(Values.Number(value), static (node, alpha) => node.Alpha = alpha); break;
            case "active": Place(bool.Parse(value), static (node, active) => node.Active = active); break;
            case "grey": Place(bool.Parse(value), static (node, grey) => node.Grey = grey); break;
            case "clips": Place(bool.Parse(value), static (node, clips) => node.Clips = clips); break;
            case "rounding":
                Place(Values.Number(value), static (node, rounding) =>
                {
                    node.Clips = true;
                    node.Rounding = rounding;
                });
                break;
            case "touchable": Place(bool.Parse(value), static (node, touchable) => node.Touchable = touchable); break;
            default: return false;
        }
        return true;
    }

    // A lambda that captured the value would keep room for those of all the cases above.
    void Place<T>(T value, Action<Node, T> place) => places = [.. places, node => place(node, value)];

    /// <summary>"x y width height", counted from the parent's upper left corner, y down.</summary>
    void Box(float[] box)
    {
        if (box.Length != 4) throw new FormatException();
        sized = true;
        Place(box, static (node, box) =>
        {
            node.AnchorMin = node.AnchorMax = new Vector2(0, 1);
            node.SizeDelta = new Vector2(box[2], box[3]);
            node.Anchored = new Vector2(box[0] + box[2] * node.Pivot.X, -box[1] - box[3] * (1 - node.Pivot.Y));
        });
    }

    bool SetComponent(string key, string value)
    {
        var only = key.Split('.');
        for (var i = 0; i < Components.Length; i++)
        {
            if (only.Length == 2 && Components[i].Type.Name != only[0]) continue;
            var property = Components[i].Type.GetProperty(only[^1], BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
            if (property?.SetMethod is null) continue;
            var entry = (i, property, Values.Read(value, property.PropertyType));
            if (property.Name == nameof(Label.Tone))
            {
                // An unknown one fails here, where its line is known.
                Tone.Of(value);
                // A tone is a whole look: what is said beside it, before or after, changes that look.
                properties = [entry, .. properties];
            }
            else properties = [.. properties, entry];
            return true;
        }
        return false;
    }

    /// <summary>Builds the nodes, still outside the tree and so inactive, and fills the fields of their components.</summary>
    internal Node Build(SceneTree tree) => Build(tree, []);

    /// <param name="named">Collects the nodes with an id, in the order of the layout.</param>
    Node Build(SceneTree tree, List<(LayoutNode Source, Node Node)> named)
    {
        var node = new Node(tree, name) { Id = id, Source = this };
        if (id is not null) named.Add((this, node));
        var firstBelow = named.Count;
        foreach (var place in places) place(node);
        var first = node.Components.Count;
        foreach (var (type, _) in Components) node.Add((Component)Activator.CreateInstance(type)!);
        foreach (var (component, property, value) in properties) property.SetValue(node.Components[first + component], value);
        foreach (var child in Children) child.Build(tree, named).SetParent(node);
        if (!sized && node.Get<Image>() is { } image) image.SetNativeSize();
        for (var i = 0; i < Components.Length; i++)
            NodeAttribute.Fill(node.Components[first + i], Components[i].Scope, CollectionsMarshal.AsSpan(named)[firstBelow..]);
        return node;
    }
}

/// <summary>One use of one layout file: the ids that stand in it, and those that its kit parts publish.</summary>
sealed class IdScope(string layout)
{
    public override string ToString() => layout + ".xml";
}
