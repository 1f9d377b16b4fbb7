using Shanmen.Engine;
using Shanmen.Gallery;
using Shanmen.Game;
using Shanmen.Game.Battle;

namespace Shanmen.Bench;

/// <summary>The screens that a player opens, each with the example that it has for the gallery.</summary>
static class Screens
{
    public static IEnumerable<Type> All(Content content) => Pages.Names(content)
        .Select(Layouts.Of(content).ComponentNamed)
        .OfType<Type>()
        .Where(static type => type.IsSubclassOf(typeof(UIBase)));

    /// <summary>Puts into the record what the screen needs, without reading any of its layout.</summary>
    public static void Prepare(Type type) => (Activator.CreateInstance(type) as IGalleryScreen)?.PrepareForGallery();

    public static UIBase Open(Type type)
    {
        var screen = UIManager.Instance.Show(type)!;
        // As the bar of modules does. Pop-ups have the battle beneath them, which is the dearest that they can have.
        if (screen.Layer == UIType.Normal) UIGamePanel.Instance.Conceal();
        Pages.Fill(screen.Node);
        return screen;
    }

    /// <summary>Back to the battle with its bars.</summary>
    public static void Close(UIBase screen)
    {
        if (screen is { Layer: not UIType.Fixed, Active: true }) screen.Hide();
        UIManager.Instance.HideAllPopUp();
        UIGamePanel.Instance.Reveal();
    }
}
