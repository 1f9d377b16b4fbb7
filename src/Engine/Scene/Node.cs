using System.Numerics;

namespace Shanmen.Engine;

/// <summary>
/// A named place in the scene tree with a rectangle and components. Lengths are page pixels, y points up,
/// positions are those of the pivot, seen from the parent's pivot.
/// </summary>
public sealed class Node
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true, grey, isRoot;

    /// <summary>Counts how often a child has left its place.</summary>
    int childChanges;

    public Node(SceneTree tree, string name = "Node")
    {
        Tree = tree;
        Name = name;
    }

    public SceneTree Tree { get; }
    public string Name { get; set; }

    /// <summary>The id under which a layout gave this node to its screen's fields.</summary>
    public string? Id { get; set; }

    /// <summary>Name of the template that this node was made from.</summary>
    public string? Template { get; internal set; }

    /// <summary>The element of a layout that this node was built from.</summary>
    internal LayoutNode? Source { get; init; }

    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The same lists, walked in every frame without making an enumerator.</summary>
    internal List<Node> ChildList => children;
    internal List<Component> ComponentList => components;

    public bool Alive { get; private set; } = true;

    /// <summary>Grows when the node is destroyed or goes back to its pool; see <see cref="Handle{T}"/>.</summary>
    public int Loan { get; private set; }

    /// <summary>The node's own flag; it counts only when all nodes above are active too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || !Alive) return;
            active = value;
            Refresh();
        }
    }

    public bool ActiveInTree { get; private set; }

    // ---- rectangle

    /// <summary>The corners of the parent's rectangle (0 to 1) to which this one is tied; apart, they stretch it.</summary>
    public Vector2 AnchorMin { get; set; } = new(0.5f);
    public Vector2 AnchorMax { get; set; } = new(0.5f);

    /// <summary>The point (0 to 1) of the rectangle that stands at the position and about which it turns.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>Width and height; for a stretched node, what is added to the stretched measure.</summary>
    public Vector2 SizeDelta { get; set; }

    public Vector2 Size
    {
        get => AnchorMin == AnchorMax || Parent is null ? SizeDelta : Parent.Size * (AnchorMax - AnchorMin) + SizeDelta;
        set => SizeDelta = AnchorMin == AnchorMax || Parent is null ? value : value - Parent.Size * (AnchorMax - AnchorMin);
    }

    /// <summary>Position seen from the anchor.</summary>
    public Vector2 Anchored { get; set; }

    /// <summary>Position seen from the parent's pivot.</summary>
    public Vector2 Position
    {
        get => AnchorPoint + Anchored;
        set => Anchored = value - AnchorPoint;
    }

    public float X { get => Position.X; set => Position = new(value, Position.Y); }
    public float Y { get => Position.Y; set => Position = new(Position.X, value); }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; set; }

    /// <summary>Left lower corner, seen from the own pivot.</summary>
    public Vector2 Corner => -Pivot * Size;

    Vector2 AnchorPoint
    {
        get
        {
            if (Parent is null || (AnchorMin == Parent.Pivot && AnchorMax == Parent.Pivot)) return Vector2.Zero;
            var at = AnchorMin + (AnchorMax - AnchorMin) * Pivot;
            return (at - Parent.Pivot) * Parent.Size;
        }
    }

    /// <summary>From this node's space to the parent's.</summary>
    public Matrix3x2 Local
    {
        get
        {
            var at = Position;
            if (Rotation == 0) return new(Scale.X, 0, 0, Scale.Y, at.X, at.Y);
            var (sin, cos) = MathF.SinCos(Rotation * MathF.PI / 180);
            return new(Scale.X * cos, Scale.X * sin, -Scale.Y * sin, Scale.Y * cos, at.X, at.Y);
        }
    }

    /// <summary>From this node's space to the page's, whose origin is its middle.</summary>
    public Matrix3x2 World
    {
        get
        {
            var matrix = Local;
            for (var above = Parent; above is not null; above = above.Parent) matrix *= above.Local;
            return matrix;
        }
    }

    public Vector2 WorldPosition
    {
        get => World.Translation;
        set => Position = Parent is null ? value : Parent.ToLocal(value);
    }

    /// <summary>A point of the page, seen from this node's pivot.</summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>Whether a point of the page lies inside the rectangle.</summary>
    public bool Contains(Vector2 world) => Covers(ToLocal(world));

    /// <summary>The same for a point seen from the pivot.</summary>
    internal bool Covers(Vector2 local)
    {
        var at = local - Corner;
        var whole = Size;
        return at.X >= 0 && at.Y >= 0 && at.X < whole.X && at.Y < whole.Y;
    }

    // ---- drawing

    /// <summary>Opacity of the node with all below it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Draws the node with all below it without colour. Grey images are kept, and cost no more than others.</summary>
    public bool Grey
    {
        get => grey;
        set
        {
            grey = value;
            RefreshGrey();
        }
    }

    internal bool GreyInTree { get; private set; }

    void RefreshGrey()
    {
        var now = grey || Parent is { GreyInTree: true };
        if (now == GreyInTree) return;
        GreyInTree = now;
        foreach (var child in children) child.RefreshGrey();
    }

    /// <summary>Hides what lies outside the rectangle, and takes no clicks there.</summary>
    public bool Clips { get; set; }

    /// <summary>Radius of the corners at which it clips.</summary>
    public float Rounding { get; set; }

    /// <summary>Neither drawn nor tapped, yet it goes on as if it were.</summary>
    public bool Concealed { get; set; }

    /// <summary>False lets clicks fall through the node and all below it.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Drawn above the pop-ups, at its own place in the tree.</summary>
    public bool Lifted { get; set; }

    /// <summary>Drawn as one picture that is only scaled: for a panel that pops in.</summary>
    public bool AsPicture { get; set; }

    /// <summary>Drawn with its upper left corner on a whole device pixel: nothing in it trembles while it moves.</summary>
    public bool OnWholePixels { get; set; }

    /// <summary>Order in the tree below the same parent; the last one is drawn on top.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            LeaveSiblings();
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
        }
    }

    public void ToFront() => Index = int.MaxValue;

    // ---- tree

    /// <summary>Makes a new empty node below this one.</summary>
    public Node Add(string name)
    {
        var child = new Node(Tree, name);
        child.SetParent(this);
        return child;
    }

    /// <summary>Moves the node, as the last child; it keeps its anchored position, or its place on the page.</summary>
    public void SetParent(Node? parent, bool keepWorld = false)
    {
        if (Parent == parent || !Alive) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Name} can't be placed below itself.");
        var world = keepWorld ? WorldPosition : default;
        LeaveSiblings();
        Parent = parent;
        parent?.children.Add(this);
        if (keepWorld) WorldPosition = world;
        RefreshGrey();
        Refresh();
    }

    void LeaveSiblings()
    {
        if (Parent is null) return;
        Parent.children.Remove(this);
        Parent.childChanges++;
    }

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Node = this;
        components.Add(component);
        component.Refresh();
        return component;
    }

    public void Remove(Component component)
    {
        if (!components.Contains(component)) return;
        component.On = false;
        component.End();
        components.Remove(component);
    }

    /// <summary>The first component of this type on the node itself.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    /// <summary>The first component of this type on the node or below it, in tree order.</summary>
    public T? Find<T>(bool alsoInactive = true) where T : class
    {
        if (!alsoInactive && !ActiveInTree) return null;
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if (child.Find<T>(alsoInactive) is { } found) return found;
        return null;
    }

    /// <summary>All components of this type on the node and below it, in tree order.</summary>
    public IEnumerable<T> All<T>() where T : class
    {
        foreach (var component in components)
            if (component is T own) yield return own;
        foreach (var child in children)
            foreach (var found in child.All<T>()) yield return found;
    }

    /// <summary>Follows names (or ids) downward: "BG/Title/Text". Null where a step is missing.</summary>
    public Node? Child(string path)
    {
        var at = this;
        foreach (var step in path.Split('/'))
        {
            at = at.children.Find(child => child.Name == step || child.Id == step);
            if (at is null) return null;
        }
        return at;
    }

    /// <summary>The nearest node below this one with this id or name, level by level.</summary>
    public Node? Seek(string id)
    {
        var level = new List<Node>(children);
        while (level.Count > 0)
        {
            foreach (var node in level)
                if (node.Id == id || node.Name == id) return node;
            level = [.. level.SelectMany(node => node.children)];
        }
        return null;
    }

    /// <summary>Ends the node and all below it, at once: it leaves its parent and every handle to it turns empty.</summary>
    public void Destroy()
    {
        if (!Alive) return;
        active = false;
        Refresh();
        EndAll();
        LeaveSiblings();
        Parent = null;
    }

    /// <summary>Ends what runs on the node and below it: tweens, timers, routines and handles. A pool calls it before it keeps one.</summary>
    public void StopAll()
    {
        Loan++;
        Tree.App.Tweens.KillOf(this);
        Tree.App.Timers.DeleteOf(this);
        foreach (var child in children) child.StopAll();
    }

    void EndAll()
    {
        for (var i = children.Count - 1; i >= 0; i--) children[i].EndAll();
        foreach (var component in components) component.End();
        if (AsPicture) Tree.Pictures.Forget(this);
        Alive = false;
        Loan++;
        Tree.App.Tweens.KillOf(this);
        Tree.App.Timers.DeleteOf(this);
    }

    internal void EnterTree()
    {
        isRoot = true;
        Refresh();
    }

    void Refresh()
    {
        var now = active && Alive && (isRoot || Parent is { ActiveInTree: true });
        if (now == ActiveInTree) return;
        ActiveInTree = now;
        // A component may add others, or switch its own node, while it is told.
        for (var i = 0; i < components.Count && ActiveInTree == now; i++) components[i].Refresh();
        // A child may leave or move while it is told, and shift the others. Those told already are passed at no cost.
        for (var i = 0; i < children.Count && ActiveInTree == now; i++)
        {
            var before = childChanges;
            children[i].Refresh();
            if (childChanges != before) i = -1;
        }
    }

    public override string ToString() => Parent is null ? Name : Parent + "/" + Name;
}
