using System.Collections.Concurrent;
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Shanmen.Engine;

/// <summary>A layout file says something that can't be built; the message names the file and the line.</summary>
public sealed class LayoutException(string message) : Exception(message);

/// <summary>
/// Screens, kit parts and list entries as they stand in the layout files beside their classes. An element is a
/// component, another layout (a kit part) or a plain Node; an attribute is a property of the node or of the component.
/// A <c>{word}</c> inside a layout is filled with the attribute of that name where the layout is used.
/// The ids that its outermost element names in <c>publishes</c>, and those that are such a word, count as the user's ids too.
/// </summary>
public sealed partial class Layouts
{
    readonly Dictionary<string, Func<Stream>> files = [];
    readonly Dictionary<string, Type> components = [];
    readonly ConcurrentDictionary<string, LayoutNode> ready = new();

    public Layouts(Content content)
    {
        foreach (var assembly in content.Assemblies)
        {
            foreach (var (name, open) in LayoutFiles.Of(assembly, content.Folder))
                if (!files.TryAdd(name, open)) throw new LayoutException($"There are two layouts {name}.xml.");
            foreach (var type in assembly.GetTypes())
                if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !components.TryAdd(type.Name, type))
                    throw new LayoutException($"There are two components {type.Name}: {components[type.Name]} and {type}.");
        }
    }

    public static Layouts Of(Content content) => content.Part(static c => new Layouts(c));

    public IReadOnlyCollection<string> Names => files.Keys;

    public bool Has(string name) => files.ContainsKey(name);

    /// <summary>The component class of this name, or null.</summary>
    public Type? ComponentNamed(string name) => components.GetValueOrDefault(name);

    /// <summary>Makes an instance below a parent. It wakes at once when the parent is active.</summary>
    public Node Make(SceneTree tree, string name, Node? parent, bool active = true)
    {
        var node = Get(name).Build(tree);
        node.Template = name;
        node.Active = active;
        node.SetParent(parent);
        return node;
    }

    /// <summary>Reads a layout and everything it uses; fails with file and line.</summary>
    public LayoutNode Get(string name) => ready.GetOrAdd(name, key => Read(key, new XElement(key), [], new IdScope(key)));

    LayoutNode Read(string name, XElement use, IReadOnlyList<LayoutNode> inner, IdScope user)
    {
        if (!files.TryGetValue(name, out var open)) throw new LayoutException($"There is no layout {name}.xml.");
        using var stream = open();
        XElement root;
        try { root = XDocument.Load(stream, LoadOptions.SetLineInfo).Root!; }
        catch (XmlException failure) { throw new LayoutException($"{name}.xml: {failure.Message}"); }
        if (root.Name.LocalName != name) throw new LayoutException($"{name}.xml: the outermost element has to be {name}.");

        var used = new HashSet<string>();
        foreach (var element in root.DescendantsAndSelf())
            foreach (var attribute in element.Attributes())
                foreach (Match match in Word().Matches(attribute.Value)) used.Add(match.Groups[1].Value);

        var values = new Dictionary<string, string>();
        foreach (var attribute in root.Attributes()) values[attribute.Name.LocalName] = attribute.Value;
        values.Remove("publishes", out var published);
        foreach (var attribute in use.Attributes()) values[attribute.Name.LocalName] = attribute.Value;
        values.Remove("with");

        var file = new Reader(this, name, values, inner);
        var node = new LayoutNode(name, user);
        if (components.TryGetValue(name, out var own)) node.AddComponent(own, file.Scope);
        file.AddComponents(node, root, file.Scope);
        // Components from "with" follow the part's own.
        file.AddComponents(node, use, user);
        foreach (var (key, value) in values)
            if (!used.Contains(key)) node.Set(key, file.Fill(value, root), file.Line(root));
        file.ReadChildren(root, node);
        if (!file.Placed) node.Children.AddRange(inner);
        var namedByUser = from element in root.Descendants()
                          where element.Attribute("id") is { } id && Word().IsMatch(id.Value)
                          select file.Fill(element.Attribute("id")!.Value, element);
        foreach (var id in Words(published).Concat(namedByUser))
            if (!node.Publish(id, file.Scope, user)) throw new LayoutException($"{name}.xml publishes \"{id}\" and has no such id.");
        return node;
    }

    static string[] Words(string? text) => text?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Word();

    /// <summary>Reads the elements of one file, with the attributes that its user gave.</summary>
    sealed class Reader(Layouts layouts, string name, Dictionary<string, string> values, IReadOnlyList<LayoutNode> inner)
    {
        public IdScope Scope { get; } = new(name);

        public bool Placed { get; private set; }

        public string Line(XElement element) => $"{name}.xml line {((IXmlLineInfo)element).LineNumber}";

        // The same few names and values stand in thousands of nodes.
        public string Fill(string text, XElement element) => string.Intern(Word().Replace(text, match =>
            values.TryGetValue(match.Groups[1].Value, out var value) ? value
                : throw new LayoutException($"{Line(element)}: nobody says what {match.Value} is.")));

        public void ReadChildren(XElement element, LayoutNode into)
        {
            foreach (var child in element.Elements())
            {
                // Where the elements stand that a user puts into this kit part.
                if (child.Name.LocalName == "Content")
                {
                    into.Children.AddRange(inner);
                    Placed = true;
                }
                else into.Children.Add(Read(child));
            }
        }

        /// <summary>Further components on the same node, by name.</summary>
        public void AddComponents(LayoutNode node, XElement element, IdScope scope)
        {
            foreach (var extra in Words(element.Attribute("with")?.Value))
                node.AddComponent(layouts.ComponentNamed(extra)
                    ?? throw new LayoutException($"{Line(element)}: there is no component {extra}."), scope);
        }

        LayoutNode Read(XElement element)
        {
            var kind = element.Name.LocalName;
            if (layouts.files.ContainsKey(kind) && kind != name)
            {
                var content = new LayoutNode(kind, Scope);
                ReadChildren(element, content);
                var filled = new XElement(kind, element.Attributes().Select(a => new XAttribute(a.Name, Fill(a.Value, element))));
                try { return layouts.Read(kind, filled, content.Children, Scope); }
                catch (LayoutException failure) { throw new LayoutException($"{failure.Message} (used in {Line(element)})"); }
            }
            var type = layouts.components.GetValueOrDefault(kind);
            if (type is null && kind != "Node") throw new LayoutException($"{Line(element)}: {kind} is neither a component nor a layout.");
            var node = new LayoutNode(kind, Scope);
            if (type is not null) node.AddComponent(type, Scope);
            AddComponents(node, element, Scope);
            foreach (var attribute in element.Attributes())
                if (attribute.Name.LocalName != "with") node.Set(attribute.Name.LocalName, Fill(attribute.Value, element), Line(element));
            ReadChildren(element, node);
            return node;
        }
    }
}
