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
        return [.. Unreadable(layouts.Names, name => name + ".xml", Build)];

        void Build(string name)
        {
            foreach (var image in layouts.Make(app.Scene, name, null, active: false).All<Image>())
                if (image.Sprite.Length > 0 && Sprites.Of(content).Find(image.Sprite) is null)
                    throw new LayoutException($"{image.Node}: there is no sprite {image.Sprite}.");
        }
    }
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
            catch (InvalidDataException failure) { faults.Add(Wrong($"figures/{name}.svg", 0, failure.Message)); }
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
