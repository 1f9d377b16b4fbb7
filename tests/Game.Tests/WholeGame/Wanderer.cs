using System.Numerics;

namespace Shanmen.Game.Tests;

/// <summary>A player without a plan: he taps, holds and drags whatever he can reach, and finds his way back to the battle.</summary>
/// <param name="avoided">The id of a button that he leaves alone.</param>
sealed class Wanderer(TestGame game, int seed, string avoided = "nothing")
{
    /// <summary>Words in the names of buttons that lead out of a screen.</summary>
    static readonly string[] waysOut = ["close", "skip", "jump", "giveUpBtn", "back", "yes", "yse", "sure", "succeed", "ok"];

    readonly Random random = new(seed);
    readonly Dictionary<string, int> tried = [];

    /// <summary>After so many percent of his taps he turns to another module at once.</summary>
    public int Haste { get; init; } = 15;

    /// <summary>A third of what he does is clumsy, impatient or in the wrong moment, and his levels pass while he does it.</summary>
    public bool IsRough { get; init; }

    /// <summary>The screens that he has seen.</summary>
    public HashSet<string> Seen { get; } = [];

    static IEnumerable<UIBase> Shown =>
        UIManager.Instance.AllUIs.Values.Where(static screen => screen.Active && screen is not UIStoreTipsPop);

    static bool IsHome => UIManager.Instance.TryGetBase<UIMainPanel>(out _) && UIMainPanel.IsBattleFree
        && Shown.All(static screen => screen.Layer is not (UIType.PopUp or UIType.Normal));

    /// <summary>Neither the battle nor a module, and no pop-up that takes the whole page.</summary>
    static bool IsPageEmpty => UIManager.Instance.GetBase<UIGamePanel>() is { Node.Concealed: true }
        && Shown.All(static screen => screen.Layer is not (UIType.PopUp or UIType.Normal));

    /// <summary>Does one thing, most often with a button that he has tried least.</summary>
    public void Act()
    {
        game.App.MakeCurrent();
        Seen.UnionWith(Shown.Select(static screen => screen.GetType().Name));
        var roll = random.Next(100);
        if (IsRough && random.Next(3) == 0) BeRough();
        else if (roll < 6) game.Drag(AnyPoint(), AnyPoint());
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

    void BeRough()
    {
        Node[] buttons = [.. Reachable()];
        var at = buttons.Length > 0 ? GuideView.MiddleOf(buttons[random.Next(buttons.Length)]) : AnyPoint();
        switch (random.Next(8))
        {
            case 0: game.Drag(at, at + AnyWay(200), steps: 2); break;
            case 1: game.Drag(at, at + AnyWay(2 * SceneTree.PageSize.Y)); break;
            case 2: Hold(at, seconds: 3 * random.NextDouble()); break;
            case 3: game.App.Input.Send(PointerPhase.Wheel, at, random.Next(-8, 9)); break;
            case 4: game.App.Input.SendKey(EscapeKey.Name); break;
            case 5: LoseTheWindow(at); break;
            default: Win(); break;
        }
    }

    /// <summary>Another window comes in front in the middle of a press or a drag.</summary>
    void LoseTheWindow(Vector2 at)
    {
        game.App.Input.Send(PointerPhase.Down, at);
        game.App.Input.Send(PointerPhase.Move, at + AnyWay(random.Next(100)));
        game.Run(0.1);
        game.App.Input.Send(PointerPhase.Cancel, at);
    }

    /// <summary>His soldiers call the boss, or beat him at a blow.</summary>
    static void Win()
    {
        var field = LevelManager.Instance;
        if (field is not { mode: LevelMode.Level, isBossEscape: false, isCuting: false, enemy.HP.IsZero: false }) return;
        if (field.isBoss) FightGame.Kill();
        else FightGame.CallBoss();
    }

    void Hold(Vector2 at, double seconds)
    {
        game.App.Input.Send(PointerPhase.Down, at);
        game.Run(seconds);
        game.App.Input.Send(PointerPhase.Up, at);
    }

    void Press(Vector2 at, int roll)
    {
        if (roll < 17)
        {
            Hold(at, seconds: 1.2);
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
        var module = UIMainPanel.Module;
        var open = Shown.ToHashSet();
        game.Run(LongestDelay);
        if (Guides.IsUnderWay) return;
        var page = (Shown.FirstOrDefault(static screen => screen.Layer == UIType.Normal) ?? UIGamePanel.Instance).GetType().Namespace;
        var followers = Shown.Where(screen => screen.Layer == UIType.PopUp && !open.Contains(screen) && !MayAppear(screen, page, module));
        Assert.True(!followers.Any(), $"He went to {module}, and {string.Join(", ", followers)} opened there.");
    }

    /// <summary>What belongs to the page, to the whole game, or has waited for a free battle.</summary>
    static bool MayAppear(UIBase screen, string? page, ModuleType module)
    {
        var home = screen.GetType().Namespace;
        return home == page || home == typeof(UIBase).Namespace || (module == ModuleType.Battle && ComesByItself(screen));
    }

    /// <summary>Such a screen says for itself when its moment has come.</summary>
    public static bool ComesByItself(UIBase screen) =>
        screen.GetType().GetProperty(nameof(UIBase.CanShow))!.DeclaringType != typeof(UIBase);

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

    /// <summary>Goes from the battle to each open module and back. Fails where he can't.</summary>
    public void GoRound()
    {
        const int Tries = 20;
        GoHome();
        ModuleType[] open = [.. Tabs.Where(static tab => tab.IsReached).Select(static tab => tab.Module)];
        foreach (var module in open)
        {
            // An announcement or a tutorial may come just as he is about to go.
            for (var tries = 0; tries == 0 || UIMainPanel.Module != module; tries++)
            {
                Assert.True(tries < Tries, $"There is no way to {module}.");
                GoHome();
                // On his way home he may have logged in anew, and stand in another scene.
                var tab = Tabs.First(tab => tab.Module == module).Node;
                if (game.CanTap(tab)) game.Tap(GuideView.MiddleOf(tab));
                game.Run(1);
            }
        }
        GoHome();
    }

    static IEnumerable<ModuleTab> Tabs => UIMainPanel.Instance.Node.All<ModuleTab>();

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

    Vector2 AnyWay(float length) => Vector2.Transform(new(length, 0), Matrix3x2.CreateRotation(random.NextSingle() * MathF.Tau));

    Vector2 AnyPoint() => (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * SceneTree.PageSize;
}
