/*
 * Tries out the drawn content by loading it from the checked folder with the game's own stores and
 * turning the exceptions they throw into findings. Each rule goes through all names of its store
 * and catches failures per name, so one broken layout, figure or effect doesn't hide the next.
 * Other exception types aren't caught and end the check.
 */
namespace Shanmen.Game;

/// <summary>Every layout can be built, with a node for each field that its class marks.</summary>
sealed class LayoutsBuild : ContentRule
{
    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var shared = GameStart.LoadContent(content.Folder);
        using var app = new App(shared);
        var layouts = Layouts.Of(shared);
        foreach (var name in layouts.Names)
        {
            // The message is carried out of the try because C# allows no yield return inside a
            // catch, nor in a try that has one.
            var fault = "";
            try { layouts.Make(app.Scene, name, null, active: false); }
            catch (LayoutException failure) { fault = failure.Message; }
            if (fault.Length > 0) yield return Wrong(name + ".xml", 0, fault);
        }
    }
}

/// <summary>Every figure can be drawn, and every bone that clips move belongs to a figure that uses them.</summary>
sealed class FiguresRead : ContentRule
{
    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var figures = Figures.Of(GameStart.LoadContent(content.Folder));
        // Keyed by clip file, since several figures can share one.
        var bones = new Dictionary<string, (ClipSet Clips, HashSet<string> Bones)>();
        var faults = new List<Finding>();
        foreach (var name in figures.Names)
        {
            try
            {
                var figure = figures.Find(name)!;
                // A figure without bones needs no clips, so none are looked up.
                if (figure.Bones.Count == 0) continue;
                var clips = figures.ClipsOf(figure);
                if (clips.Find("Stand") is null) faults.Add(Wrong($"figures/{figure.Clips}.clips", 0, "There is no clip Stand."));
                bones.TryAdd(figure.Clips, (clips, []));
                // Bones of all figures with the same clips are united: if one has arm and leg and
                // another arm and tail, a clip may move any of the three, while wing would be
                // reported.
                bones[figure.Clips].Bones.UnionWith(figure.Bones);
            }
            catch (InvalidDataException failure) { faults.Add(Wrong($"figures/{name}.svg", 0, failure.Message)); }
        }
        // Runs only after every figure was read, as a bone may belong to a later one. A figure
        // that failed above adds no bones, so its clips can be reported as well.
        foreach (var (file, (clips, known)) in bones)
            foreach (var bone in clips.All.SelectMany(clip => clip.Bones).Distinct())
                if (!known.Contains(bone)) faults.Add(Wrong($"figures/{file}.clips", 0, $"No figure that uses it has the bone {bone}."));
        return faults;
    }
}

/// <summary>Every effect can be read and finds its shapes and palettes.</summary>
sealed class EffectsRead : ContentRule
{
    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var effects = EffectStore.Of(GameStart.LoadContent(content.Folder));
        foreach (var name in effects.Names)
        {
            var fault = "";
            try { effects.Check(name); }
            catch (InvalidDataException failure) { fault = failure.Message; }
            if (fault.Length > 0) yield return Wrong($"effects/{name}.effect", 0, fault);
        }
    }
}
