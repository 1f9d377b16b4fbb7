using System.Numerics;

namespace Shanmen.Game.Tests;

/// <summary>A player without a plan: he taps, holds and drags whatever he can reach, and finds his way back to the battle.</summary>
/// <param name="avoided">The id of a button that he leaves alone.</param>
sealed class Wanderer(TestGame game, int seed, string avoided = "nothing")
{
    /// <summary>Words in the names of buttons that lead out of a screen.</summary>
    static readonly string[] waysOut = ["close", "skip", "jump", "giveUp", "back", "yes", "yse", "sure", "succeed", "ok"];

    readonly Random random = new(seed);
    readonly Dictionary<string, int> tried = [];

    /// <summary>After so many percent of his taps he turns to another module at once.</summary>
    public int Haste { get; init; } = 15;

    /// <summary>The screens that he has seen.</summary>
    public HashSet<string> Seen { get; } = [];

    static IEnumerable<UIBase> Shown =>
        UIManager.Instance.AllUIs.Values.Where(static screen => screen.Active && screen is not UIStoreTipsPop);

    static bool IsHome => UIMainPanel.IsBattleFree && Shown.All(static screen => screen.Layer is not (UIType.PopUp or UIType.Normal));

    /// <summary>Neither the battle nor a module, and no pop-up that takes the whole page.</summary>
    static bool IsPageEmpty => UIManager.Instance.GetBase<UIGamePanel>() is { Node.Concealed: true }
        && Shown.All(static screen => screen.Layer is not (UIType.PopUp or UIType.Normal));

    /// <summary>Does one thing, most often with a button that he has tried least.</summary>
    public void Act()
    {
        game.App.MakeCurrent();
        Seen.UnionWith(Shown.Select(static screen => screen.GetType().Name));
        var roll = random.Next(100);
        if (roll < 6) game.Drag(AnyPoint(), AnyPoint());
        else if (roll < 9) game.Tap(AnyPoint());
        else if (roll < 13) game.App.Input.Send(PointerPhase.Wheel, AnyPoint(), random.Next(-8, 9));
        else if (Reachable().MinBy(button => (tried.GetValueOrDefault($"{button}") + 1) * random.NextDouble()) is { } button)
        {
            tried[$"{button}"] = tried.GetValueOrDefault($"{button}") + 1;
            Press(GuideView.MiddleOf(button), roll);
        }
        game.Run(random.Next(4) == 0 ? 1.5 : 0.25);
        Assert.False(IsPageEmpty, "Nothing is left on the page.");
    }

    void Press(Vector2 at, int roll)
    {
        if (roll < 17)
        {
            game.App.Input.Send(PointerPhase.Down, at);
            game.Run(1.2);
            game.App.Input.Send(PointerPhase.Up, at);
            return;
        }
        game.Tap(at);
        if (roll < 27) game.Tap(at);
        else if (random.Next(100) < Haste) TurnAway();
    }

    /// <summary>Goes to another module before what he tapped has come. It must not follow him there.</summary>
    void TurnAway()
    {
        const double LongestPause = 0.25, LongestDelay = 2.5;
        Node[] tabs = [.. Reachable().Where(static button => button.Get<ModuleTab>() is not null)];
        if (tabs.Length == 0) return;
        var tab = tabs[random.Next(tabs.Length)];
        game.Run(random.NextDouble() * LongestPause);
        if (!game.CanTap(tab)) return;
        game.Tap(GuideView.MiddleOf(tab));
        var open = Shown.ToHashSet();
        game.Run(LongestDelay);
        if (Guides.IsUnderWay) return;
        var page = (Shown.FirstOrDefault(static screen => screen.Layer == UIType.Normal) ?? UIGamePanel.Instance).GetType().Namespace;
        var followers = Shown.Where(screen => screen.Layer == UIType.PopUp && !open.Contains(screen) && !MayAppear(screen, page));
        Assert.True(!followers.Any(), $"He went to {UIMainPanel.Module}, and {string.Join(", ", followers)} opened there.");
    }

    /// <summary>What belongs to the page, to the whole game, or has waited for a free battle.</summary>
    static bool MayAppear(UIBase screen, string? page)
    {
        var home = screen.GetType().Namespace;
        return home == page || home == typeof(UIBase).Namespace || (UIMainPanel.Module == ModuleType.Battle
            && screen.GetType().GetProperty(nameof(UIBase.CanShow))!.DeclaringType != typeof(UIBase));
    }

    /// <summary>Leaves whatever is open until the battle is free. Fails where he can't.</summary>
    public void GoHome()
    {
        for (var tries = 0; !IsHome; tries++)
        {
            Assert.True(tries < 1500,
                "There is no way back from " + string.Join(", ", Shown.Select(static screen => screen.GetType().Name)));
            // A tip closes at a tap beside it.
            if (!new Pupil(game).Obey()) game.Tap(WayOut() is { } button ? GuideView.MiddleOf(button) : AnyPoint());
            game.Run(0.4);
        }
    }

    /// <summary>The battle's tab or a button that closes; now and then any other, as some screens want a choice first.</summary>
    Node? WayOut()
    {
        Node[] buttons = [.. Reachable()];
        random.Shuffle(buttons);
        return buttons.FirstOrDefault(static button => button.Id == "battle" && UIMainPanel.Module != ModuleType.Battle)
            ?? buttons.FirstOrDefault(button =>
                random.Next(8) > 0 && waysOut.Any(word => $"{button.Id}".Contains(word, StringComparison.OrdinalIgnoreCase)))
            ?? buttons.FirstOrDefault();
    }

    IEnumerable<Node> Reachable() => Buttons(game.App.Scene.Root).Where(button => button.Id != avoided && game.CanTap(button));

    static IEnumerable<Node> Buttons(Node above)
    {
        foreach (var node in above.Children)
        {
            if (!node.Active || node.Concealed) continue;
            if (node.Get<Button>() is { Interactable: true }) yield return node;
            foreach (var below in Buttons(node)) yield return below;
        }
    }

    Vector2 AnyPoint() => (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * SceneTree.PageSize;
}
