namespace Shanmen.Game.Startup;

/// <summary>
/// Says in a window why the game doesn't play: whoever starts it by an icon sees no terminal. The system's own message boxes can't write
/// Chinese on every Linux desktop, so the game's page comes first.
/// </summary>
static class Refusal
{
    public static void Show(string reason)
    {
        try { ShowPage(reason); }
        catch (Exception) { ShowBox(reason); }
    }

    static void ShowBox(string reason)
    {
        try { Window.ShowMessage(Product.Name, reason); }
        catch (DllNotFoundException) { } // The terminal has the reason too.
    }

    static void ShowPage(string reason)
    {
        var content = GameStart.LoadContent();
        using var window = new Window(Product.Name, Product.SystemName);
        if (!Window.IsSeen) return;
        using var app = new App(content);
        var page = Layouts.Of(content).Make(app.Scene, nameof(Refusal), app.Scene.Root);
        page.All<UIHintPanel>().Single().Hint(reason, app.Quit, Align.Center);
        window.Run(app);
    }
}
