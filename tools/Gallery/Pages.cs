using System.Reflection;
using Shanmen.Game.Bars;
using Shanmen.Game.Battle;
using Shanmen.Game.Dungeons;
using Shanmen.Game.Heroes;
using Shanmen.Game.Soldiers;
using Shanmen.Game.Startup;
using Shanmen.Game.Store;

namespace Shanmen.Gallery;

/// <summary>
/// The pictures that fill a page: every screen of the game, every layout here whose name begins with "Gallery", and each
/// further state of theirs. Nobody keeps a list of them.
/// </summary>
public static class Pages
{
    /// <summary>Long enough for a pop-up to have grown.</summary>
    const double SettlingSeconds = 0.5;
    const BindingFlags OwnMethods = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static AppOptions Options => new() { Seed = 1, StartedAt = DateTimeOffset.UnixEpoch.AddYears(56) };

    /// <summary>The game's content, with the gallery's own scenes.</summary>
    public static Content LoadContent() => new(Content.FindFolder(), typeof(GameStart).Assembly, typeof(Pages).Assembly);

    /// <summary>"UIFailPanel" for a screen or scene, "UIFailPanel.State" for a state.</summary>
    public static IEnumerable<string> Names(Content content)
    {
        var layouts = Layouts.Of(content);
        foreach (var layout in layouts.Names.Order(StringComparer.Ordinal))
        {
            var type = layouts.ComponentNamed(layout);
            if (!layout.StartsWith("Gallery") && !IsScreen(type)) continue;
            yield return layout;
            foreach (var method in type?.GetMethods(OwnMethods) ?? [])
                if (method.IsDefined(typeof(GalleryStateAttribute))) yield return $"{layout}.{method.Name}";
        }
    }

    /// <summary>A game that shows the page, filled and at rest. What went wrong on the way is in its log.</summary>
    public static App Show(Content content, string name)
    {
        var parts = name.Split('.');
        var type = Layouts.Of(content).ComponentNamed(parts[0]);
        var app = IsScreen(type) ? GameStart.Start(content, Options, GameStart.Main) : new App(content, Options);
        app.Log.Guard(() =>
        {
            MidGame.Fill(GameData.PlayerInfo);
            var shown = IsScreen(type) ? OpenScreen(app, parts[0]) : OpenScene(app, parts[0]);
            if (parts is [_, var state])
                type!.GetMethod(state, OwnMethods, [])!.Invoke(shown.Components.First(type.IsInstanceOfType), null);
            else Fill(shown);
            app.Step(SettlingSeconds + (shown.Get<IGalleryScreen>()?.ShowSeconds ?? 0));
            if (!shown.ActiveInTree)
                app.Log.Error($"{name} has closed itself before its picture. PrepareForGallery can give the record what it waits for.");
        });
        return app;
    }

    /// <summary>The battle screen has scenes of its own: see <see cref="GalleryBattle"/>.</summary>
    static bool IsScreen(Type? type) => type is not null && type.IsSubclassOf(typeof(UIBase)) && type != typeof(UIGamePanel);

    /// <summary>Opens it in the main scene as the game would, with paper in the place of the battle.</summary>
    static Node OpenScreen(App app, string name)
    {
        Layouts.Of(app.Content).Make(app.Scene, "PaperPage", app.Scene.Root);
        app.Step(0.1);
        var manager = UIManager.Instance;
        UIGamePanel.Instance.Node.Parent!.Concealed = true;
        manager.HideAllPopUp();
        var unplaced = Layouts.Of(app.Content).Make(app.Scene, name, null, active: false);
        unplaced.Get<IGalleryScreen>()?.PrepareForGallery();
        var shown = manager.Show(unplaced.Get<UIBase>()!.GetType())!;
        if (ModuleOf(shown) is { } module) UIMainPanel.Instance.uiButtonEffectParent.Select(module);
        return shown.Node;
    }

    static ModuleType? ModuleOf(UIBase screen) => screen switch
    {
        UIEctypePanel => ModuleType.Turbulent,
        UIHeroPanel => ModuleType.Hero,
        UIForgePanel => ModuleType.Forge,
        UITrainPanel => ModuleType.Drill,
        UIStorePanel => ModuleType.Shop,
        _ => null,
    };

    static Node OpenScene(App app, string name)
    {
        var layouts = Layouts.Of(app.Content);
        return layouts.Make(app.Scene, name, layouts.Make(app.Scene, "PaperPage", app.Scene.Root));
    }

    /// <summary>Whoever stands at the top fills what lies below, too.</summary>
    public static void Fill(Node shown)
    {
        var parts = shown.Get<IGalleryScreen>() is { } whole ? [whole] : shown.All<IGalleryScreen>().ToArray();
        foreach (var part in parts) part.FillForGallery();
    }
}
