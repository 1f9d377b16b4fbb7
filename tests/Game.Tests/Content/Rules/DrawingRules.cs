using System.Text.RegularExpressions;

namespace Shanmen.Game.Tests;

/// <summary>
/// Every layout can be built, with a node for each field that its class marks and a drawing for each image, shown or not.
/// </summary>
sealed class LayoutsBuild : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        using var app = new App(content);
        var layouts = Layouts.Of(content);
        return [.. Unreadable(layouts.Names, _ => "", Build)];

        void Build(string name)
        {
            foreach (var image in layouts.Make(app.Scene, name, null, active: false).All<Image>())
                if (image.Sprite.Length > 0 && Sprites.Of(content).Find(image.Sprite) is null)
                    throw new LayoutException($"{image.Node}: there is no sprite {image.Sprite}.");
        }
    }
}

/// <summary>Every screen has a layout of its name.</summary>
sealed class ScreensHaveLayouts : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) =>
        from screen in typeof(UIBase).Assembly.GetTypes()
        where screen.IsSubclassOf(typeof(UIBase)) && !screen.IsAbstract && !Layouts.Of(content).Has(screen.Name)
        select Wrong(screen.Name + ".xml", 0, $"The screen {screen.Name} has no layout: it belongs beside its class.");
}

/// <summary>A drawing uses only gradients, patterns and shapes that it has; without them a renderer leaves holes.</summary>
sealed partial class DrawingsAreComplete : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) =>
        from file in Directory.EnumerateFiles(content.Folder, "*.svg", SearchOption.AllDirectories).AsParallel().AsOrdered()
        let text = File.ReadAllText(file)
        let known = Ids().Matches(text + ModelOf(file, text)).Select(id => id.Groups[1].Value).ToHashSet()
        from use in Uses().Matches(text)
        where !known.Contains(use.Groups[1].Value)
        select Wrong(Path.GetRelativePath(content.Folder, file), text.AsSpan(0, use.Index).Count('\n') + 1,
            $"Nothing has the id \"{use.Groups[1].Value}\".");

    /// <summary>A figure that is like another has what that one has.</summary>
    static string ModelOf(string file, string text)
    {
        if (Like().Match(text) is not { Success: true } like) return "";
        var model = Path.Combine(Path.GetDirectoryName(file)!, like.Groups[1].Value + ".svg");
        return File.Exists(model) ? File.ReadAllText(model) : "";
    }

    [GeneratedRegex(@"\bid=""([^""]+)""")]
    private static partial Regex Ids();

    [GeneratedRegex(@"(?:url\(|href="")#([^)""]+)")]
    private static partial Regex Uses();

    [GeneratedRegex(@"\bdata-like=""([^""]+)""")]
    private static partial Regex Like();
}

/// <summary>Figures, effects and sounds are found by name alone, so a second file of a name would never show.</summary>
sealed class NamesAreUnique : ContentRule
{
    public override IEnumerable<Finding> Check(Content content) =>
        from folder in (string[])["figures", "effects", "sounds"]
        from file in Directory.EnumerateFiles(Path.Combine(content.Folder, folder), "*", SearchOption.AllDirectories)
        group Path.GetRelativePath(content.Folder, file) by (folder, Path.GetFileName(file)) into files
        where files.Count() > 1
        select Wrong(files.Last(), 0, $"{files.First()} has the same name, and only one of them is used.");
}

/// <summary>Every figure can be drawn, and every bone that clips move belongs to a figure that uses them.</summary>
sealed class FiguresRead : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var figures = Figures.Of(content);
        var bones = new Dictionary<string, (ClipSet Clips, HashSet<string> Bones)>();
        var faults = new List<Finding>();
        foreach (var name in figures.Names)
        {
            try
            {
                var figure = figures.Find(name)!;
                if (figure.Bones.Count == 0) continue;
                var clips = figures.ClipsOf(figure);
                if (clips.Find("Stand") is null) faults.Add(Wrong($"figures/{figure.Clips}.clips", 0, "There is no clip Stand."));
                bones.TryAdd(figure.Clips, (clips, []));
                bones[figure.Clips].Bones.UnionWith(figure.Bones);
            }
            catch (InvalidDataException failure)
            {
                faults.Add(Wrong("", 0, failure.Message.Replace(content.Folder + Path.DirectorySeparatorChar, "")));
            }
        }
        foreach (var (file, (clips, known)) in bones)
            foreach (var bone in clips.All.SelectMany(clip => clip.Bones).Distinct())
                if (!known.Contains(bone)) faults.Add(Wrong($"figures/{file}.clips", 0, $"No figure that uses it has the bone {bone}."));
        return faults;
    }
}

/// <summary>Every effect can be read and finds its shapes and palettes.</summary>
sealed class EffectsRead : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var effects = EffectStore.Of(content);
        return Unreadable(effects.Names, name => $"effects/{name}.effect", effects.Read);
    }
}
