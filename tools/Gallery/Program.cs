using Shanmen.Game.Startup;

namespace Shanmen.Gallery;

/// <summary>
/// Draws what there is into out/gallery, without a window: screens and scenes, and effects, figures and skills as film
/// strips. Sounds are written beside them. Words given choose by name.
/// </summary>
static class Program
{
    static int Main(string[] words)
    {
        var content = Pages.LoadContent();
        (IEnumerable<string> Names, Action<Content, string> Write)[] kinds =
        [
            (Pages.Names(content), DrawPage),
            (EffectStore.Of(content).Names, Strips.DrawEffect),
            (Figures.Of(content).Names, Strips.DrawFigure),
            (SkillStrips.Names, SkillStrips.Draw),
            (DrawStrips.Names, DrawStrips.Draw),
            (SoundStore.Of(content).Names, Output.Sound),
            (ProgramIcon.Names, ProgramIcon.Write),
        ];
        var chosen = (from kind in kinds
                      from name in kind.Names
                      where words.Length == 0 || words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase))
                      select (Name: name, kind.Write)).ToList();
        if (chosen.Count == 0)
        {
            Console.Error.WriteLine("The gallery has nothing of that name: it knows screens, their parts in scenes named Gallery…, "
                + "figures, effects, skills and sounds. What a picture of content/sprites looks like, a page shows that uses it.");
            return 1;
        }

        Directory.CreateDirectory(Output.Folder);
        var failed = 0;
        Parallel.ForEach(chosen, job =>
        {
            try { job.Write(content, job.Name); }
            catch (Exception failure)
            {
                Interlocked.Increment(ref failed);
                Console.Error.WriteLine($"{job.Name}: {failure.Message}");
            }
        });
        Console.WriteLine($"{chosen.Count - failed} pictures and sounds in {Output.Folder}{(failed > 0 ? $", {failed} failed" : "")}");
        return failed == 0 ? 0 : 1;
    }

    static void DrawPage(Content content, string name)
    {
        using var app = Pages.Show(content, name);
        Output.Picture(name, SceneTree.PageSize, painter => painter.DrawPage(painter.Canvas, app.Scene.Root, 1));
        Output.ExpectNoErrors(app);
    }
}
