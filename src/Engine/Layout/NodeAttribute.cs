using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Shanmen.Engine;

/// <summary>
/// The field takes the node, or the component on the node, whose id in the layout is the field's name.
/// An array takes all nodes of that id, in their order.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NodeAttribute : Attribute
{
    /// <summary>Another id than the field's name.</summary>
    public string? Id { get; init; }

    /// <summary>The layout may lack it.</summary>
    public bool Optional { get; init; }

    sealed class FieldsOfTypes : ConcurrentDictionary<Type, (FieldInfo Field, NodeAttribute Mark)[]>;

    internal static void Fill(Component component)
    {
        var content = component.Node.Tree.App.Content;
        foreach (var (field, mark) in content.Part(static _ => new FieldsOfTypes()).GetOrAdd(component.GetType(), FieldsOf))
        {
            var id = mark.Id ?? field.Name;
            if (field.FieldType.IsArray)
            {
                var kind = field.FieldType.GetElementType()!;
                var found = new ArrayList();
                foreach (var node in Below(component.Node))
                    if (node.Id == id && Pick(node, kind) is { } part) found.Add(part);
                if (found.Count == 0 && !mark.Optional) Missing(component, field);
                field.SetValue(component, found.ToArray(kind));
            }
            else if (component.Node.Seek(id) is { } node && Pick(node, field.FieldType) is { } part) field.SetValue(component, part);
            else if (!mark.Optional) Missing(component, field);
        }
    }

    static void Missing(Component component, FieldInfo field) =>
        throw new LayoutException($"{component.GetType().Name}.xml: no node is the {field.FieldType.Name} {field.Name}.");

    static object? Pick(Node node, Type kind) =>
        kind == typeof(Node) ? node : node.Components.FirstOrDefault(kind.IsInstanceOfType);

    static IEnumerable<Node> Below(Node node)
    {
        foreach (var child in node.Children)
        {
            yield return child;
            foreach (var deeper in Below(child)) yield return deeper;
        }
    }

    static (FieldInfo, NodeAttribute)[] FieldsOf(Type type)
    {
        var fields = new List<(FieldInfo, NodeAttribute)>();
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (field.GetCustomAttribute<NodeAttribute>() is { } mark) fields.Add((field, mark));
        return [.. fields];
    }
}
