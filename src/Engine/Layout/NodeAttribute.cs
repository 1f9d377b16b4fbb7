using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Shanmen.Engine;

/// <summary>
/// The field takes the node, or the component on the node, whose id in the layout is the field's name.
/// It sees the layout's own ids below its component and those that kit parts publish, nothing else inside a part.
/// An array takes all nodes of that id, in their order; for any other field two are an error.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NodeAttribute : Attribute
{
    /// <summary>Another id than the field's name.</summary>
    public string? Id { get; init; }

    /// <summary>The layout may lack it.</summary>
    public bool Optional { get; init; }

    sealed class FieldsOfTypes : ConcurrentDictionary<Type, (FieldInfo Field, NodeAttribute Mark)[]>;

    internal static void Fill(Component component, IdScope scope, ReadOnlySpan<(LayoutNode Source, Node Node)> below)
    {
        var content = component.Node.Tree.App.Content;
        var found = new ArrayList();
        var faults = "";
        foreach (var (field, mark) in content.Part(static _ => new FieldsOfTypes()).GetOrAdd(component.GetType(), FieldsOf))
        {
            var id = mark.Id ?? field.Name;
            var kind = field.FieldType.GetElementType() ?? field.FieldType;
            var candidates = 0;
            found.Clear();
            foreach (var (source, node) in below)
            {
                if (!source.Is(id, scope)) continue;
                candidates++;
                if (Pick(node, kind) is { } part) found.Add(part);
            }

            if (found.Count == 0 && !mark.Optional) faults += $" No {kind.Name} has the id \"{id}\".";
            else if (field.FieldType.IsArray) field.SetValue(component, found.ToArray(kind));
            else if (candidates > 1) faults += $" {candidates} nodes have the id \"{id}\".";
            else if (found.Count == 1) field.SetValue(component, found[0]);
        }
        if (faults.Length > 0)
            throw new LayoutException($"{scope}, for {component.GetType().Name}:{faults} Own ids count, and what kit parts publish.");
    }

    static object? Pick(Node node, Type kind) =>
        kind == typeof(Node) ? node
        : kind.IsGenericType && kind.GetGenericTypeDefinition() == typeof(ItemList<>) ? Activator.CreateInstance(kind, node)
        : node.Components.FirstOrDefault(kind.IsInstanceOfType);

    static (FieldInfo, NodeAttribute)[] FieldsOf(Type type)
    {
        var fields = new List<(FieldInfo, NodeAttribute)>();
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public
                | BindingFlags.DeclaredOnly))
                if (field.GetCustomAttribute<NodeAttribute>() is { } mark) fields.Add((field, mark));
        return [.. fields];
    }
}
