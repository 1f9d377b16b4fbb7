using System.Numerics;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;

namespace Shanmen.Engine;

/// <summary>
/// A drawing with bones: groups with an id and the point about which they turn (data-pivot). What else is drawn in a
/// bone stays in its place between the bones below it.
/// </summary>
public sealed class FigureDrawing
{
    /// <summary>A bone, with its shapes and the bones below it from back to front.</summary>
    internal sealed class Bone(string id, Vector2 pivot)
    {
        public readonly string Id = id;
        public readonly Vector2 Pivot = pivot;
        public readonly List<object> Items = [];
    }

    readonly Bone root = new("", default);

    FigureDrawing() { }

    public string File { get; private init; } = "";

    /// <summary>Width and height of the drawing.</summary>
    public Vector2 Size { get; private init; }

    /// <summary>The point on the ground between the feet.</summary>
    public Vector2 Origin { get; private init; }

    /// <summary>The point about which the head turns.</summary>
    public Vector2 Neck { get; private init; }

    /// <summary>Page pixels a drawing unit.</summary>
    public float Scale { get; private init; }

    /// <summary>Drawn looking left: clips, made for those who look right, are mirrored.</summary>
    public bool FacesLeft { get; private init; }

    public string Clips { get; private init; } = "";

    /// <summary>Ids of all bones.</summary>
    public IReadOnlySet<string> Bones { get; private init; } = new HashSet<string>();

    /// <summary>Reads a figure; the groups of parts (a weapon, a hat, a robe) take the place of the shapes of their bones.</summary>
    public static FigureDrawing Read(string file, IReadOnlyList<string> parts)
    {
        var svg = LoadWhole(file);
        var bones = new HashSet<string>();
        foreach (var bone in BonesIn(svg))
            bones.Add(IdOf(bone) ?? throw new InvalidDataException($"{file}: a bone has no id."));
        foreach (var part in parts) Wear(svg, part, file);

        var box = Sprite.Numbers(svg.Attribute("viewBox")?.Value ?? throw new InvalidDataException($"{file} has no viewBox."));
        var figure = new FigureDrawing
        {
            File = file,
            Size = new Vector2(box[2], box[3]),
            Origin = svg.Attribute("data-origin") is { } origin ? Values.Vector(origin.Value) : new Vector2(106, 240),
            Neck = BonesIn(svg).FirstOrDefault(element => IdOf(element) == "head") is { } head
                ? Values.Vector(head.Attribute("data-pivot")!.Value) : new Vector2(108, 128),
            Scale = svg.Attribute("data-scale") is { } scale ? Values.Number(scale.Value) : 85 / 220f,
            FacesLeft = svg.Attribute("data-faces")?.Value == "left",
            Clips = svg.Attribute("data-clips")?.Value ?? "humanoid",
            Bones = bones,
        };
        var defs = string.Concat(svg.Descendants().Where(element => element.Name.LocalName == "defs"));
        figure.Fill(figure.root, svg, defs, "", "");
        return figure;
    }

    static XElement Load(string file)
    {
        try { return XDocument.Load(file).Root!; }
        catch (System.Xml.XmlException failure) { throw new InvalidDataException($"{file}: {failure.Message}"); }
    }

    /// <summary>
    /// A figure that is like another in its folder (data-like) holds only what differs: its scale counts, its gradients replace those
    /// of the same id, and each of its groups is added to the bone of the same id: in front, or behind the bone within it that
    /// data-behind names, or behind "all". One with data-instead takes the place of the bone's own shapes.
    /// </summary>
    static XElement LoadWhole(string file)
    {
        var own = Load(file);
        if (own.Attribute("data-like") is not { } like) return own;
        var model = Path.Combine(Path.GetDirectoryName(file)!, like.Value + ".svg");
        if (!System.IO.File.Exists(model))
            throw new InvalidDataException($"{file}: data-like names {like.Value}, which isn't in its folder.");
        var svg = Load(model);
        if (own.Attribute("data-scale") is { } scale) svg.SetAttributeValue(scale.Name, scale.Value);
        var defs = own.Elements().Where(element => element.Name.LocalName == "defs").ToList();
        var replaced = defs.Elements().Select(IdOf).ToHashSet();
        svg.Elements().Where(element => element.Name.LocalName == "defs").Elements()
            .Where(paint => replaced.Contains(IdOf(paint))).Remove();
        svg.AddFirst(defs);
        foreach (var group in own.Elements().Where(element => element.Name.LocalName == "g"))
        {
            var bone = BoneOf(svg, IdOf(group), like.Value, file);
            var behind = group.Attribute("data-behind")?.Value;
            if (group.Attribute("data-instead") is not null) Replace(bone, group);
            else if (behind is null) bone.Add(group.Elements());
            else if (behind == "all") bone.AddFirst(group.Elements());
            else BoneOf(svg, behind, like.Value, file).AddBeforeSelf(group.Elements());
        }
        return svg;
    }

    static string? IdOf(XElement element) => element.Attribute("id")?.Value;

    static XElement BoneOf(XElement svg, string? id, string figure, string askedIn) =>
        BonesIn(svg).FirstOrDefault(bone => IdOf(bone) == id) ?? throw new InvalidDataException($"{askedIn}: {figure} has no bone {id}.");

    static IEnumerable<XElement> BonesIn(XElement svg) => svg.Descendants().Where(element => element.Attribute("data-pivot") is not null);

    static void Wear(XElement svg, string part, string file)
    {
        var worn = Load(part);
        svg.AddFirst(worn.Elements().Where(element => element.Name.LocalName == "defs"));
        foreach (var group in worn.Elements().Where(element => element.Name.LocalName == "g"))
            Replace(BoneOf(svg, IdOf(group), file, part), group);
    }

    /// <summary>Gives a bone other shapes and leaves the bones within it.</summary>
    static void Replace(XElement bone, XElement group)
    {
        var old = bone.Elements().Where(element => element.Attribute("data-pivot") is null).ToList();
        if (old.Count > 0) old[0].AddBeforeSelf(group.Elements());
        else bone.AddFirst(group.Elements());
        old.Remove();
    }

    /// <summary>Collects runs of plain shapes into pictures, and goes into the bones between them.</summary>
    void Fill(Bone bone, XElement element, string defs, string open, string close)
    {
        var run = new StringBuilder();
        void Flush()
        {
            if (run.Length == 0) return;
            var picture = SvgText.Picture("<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" "
                + $"viewBox=\"0 0 {Size.X} {Size.Y}\">{defs}{open}{run}{close}</svg>");
            if (picture is not null) bone.Items.Add(picture);
            run.Clear();
        }
        foreach (var child in element.Elements())
        {
            if (child.Name.LocalName == "defs") continue;
            if (child.Attribute("data-pivot") is { } pivot)
            {
                Flush();
                var below = new Bone(IdOf(child)!, Values.Vector(pivot.Value));
                bone.Items.Add(below);
                // Colours and strokes named on the bone hold for what it contains.
                var style = string.Concat(child.Attributes()
                    .Where(a =>
                        a.Name.LocalName is not ("id" or "transform") && !a.Name.LocalName.StartsWith("data-") && !a.IsNamespaceDeclaration)
                    .Select(a => $" {a.Name.LocalName}=\"{a.Value}\""));
                Fill(below, child, defs, open + $"<g{style}>", "</g>" + close);
            }
            else run.Append(child);
        }
        Flush();
    }

    /// <summary>Draws the figure with its origin at 0, in drawing units, y down.</summary>
    internal void Draw(SKCanvas canvas, IReadOnlyDictionary<string, BonePose> poses)
    {
        foreach (var (picture, place) in Placed(poses)) canvas.DrawPicture(picture, in place);
    }

    /// <summary>A rectangle around all that <see cref="Draw"/> touches.</summary>
    internal SKRect Bounds(IReadOnlyDictionary<string, BonePose> poses) =>
        Placed(poses).Aggregate(SKRect.Empty, static (bounds, piece) => SKRect.Union(bounds, piece.Place.MapRect(piece.Picture.CullRect)));

    /// <summary>All pictures from back to front, each with the place to which its bones have moved it.</summary>
    List<(SKPicture Picture, SKMatrix Place)> Placed(IReadOnlyDictionary<string, BonePose> poses)
    {
        var pieces = new List<(SKPicture, SKMatrix)>();
        var side = FacesLeft ? -1 : 1;
        Add(root, SKMatrix.CreateTranslation(-Origin.X, -Origin.Y));
        return pieces;

        void Add(Bone bone, SKMatrix place)
        {
            if (poses.TryGetValue(bone.Id, out var pose))
                place = place
                    .PreConcat(SKMatrix.CreateTranslation(pose.X * side, pose.Y))
                    .PreConcat(SKMatrix.CreateRotationDegrees(pose.Turn * side, bone.Pivot.X, bone.Pivot.Y))
                    .PreConcat(SKMatrix.CreateScale(pose.ScaleX, pose.ScaleY, bone.Pivot.X, bone.Pivot.Y));
            foreach (var item in bone.Items)
                if (item is SKPicture picture) pieces.Add((picture, place));
                else Add((Bone)item, place);
        }
    }
}
