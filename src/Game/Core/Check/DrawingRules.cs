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
            var fault = "";
            try { layouts.Make(app.Scene, name, null, active: false); }
            catch (LayoutException failure) { fault = failure.Message; }
            if (fault.Length > 0) yield return Wrong(name + ".xml", 0, fault);
        }
    }
}

/// <summary>Every figure can be drawn, and its clips move only bones that it has.</summary>
sealed class FiguresRead : ContentRule
{
    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var figures = Figures.Of(GameStart.LoadContent(content.Folder));
        foreach (var name in figures.Names)
        {
            FigureDrawing? figure = null;
            var fault = "";
            var foreign = new List<string>();
            try
            {
                figure = figures.Find(name)!;
                if (figure.Bones.Count == 0) continue;
                foreach (var clip in figures.ClipsOf(figure).All)
                    foreach (var bone in clip.Bones)
                        if (!figure.Bones.Contains(bone)) foreign.Add($"clip {clip.Name} moves {bone}, which {name} doesn't have.");
            }
            catch (InvalidDataException failure) { fault = failure.Message; }
            if (fault.Length > 0) yield return Wrong($"figures/{name}.svg", 0, fault);
            foreach (var line in foreign.Distinct()) yield return Wrong($"figures/{figure!.Clips}.clips", 0, line);
        }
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
