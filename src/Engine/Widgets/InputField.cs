using System.Numerics;
using System.Text;

namespace Shanmen.Engine;

/// <summary>What a field takes.</summary>
public enum InputKind { Any, Number }

/// <summary>
/// A line that the player writes: into its label "text", with a node "caret" beside that and a label "hint" for as long as
/// it is empty. A click into it, or Tab, takes the keyboard; a click elsewhere, Return or Escape gives it back.
/// </summary>
public sealed class InputField : Component, IPointerTarget
{
    const double Blink = 0.53;

    string text = "";
    int caret;
    double moved;
    Label? label;

    /// <summary>The text is another one, typed or set by code. A listener may set it back.</summary>
    public event Action<string>? Changed;

    /// <summary>Return was pressed.</summary>
    public event Action<string>? Submitted;

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value;
            caret = Math.Min(caret, text.Length);
            Show();
            Changed?.Invoke(text);
        }
    }

    public InputKind Kind { get; set; }

    /// <summary>Most characters that can be typed.</summary>
    public int MaxLength { get; set; } = 40;

    /// <summary>Shows dots in place of the characters.</summary>
    public bool Secret { get; set; }

    /// <summary>What else may be typed; characters that it refuses don't appear.</summary>
    public Func<Rune, bool>? Allows { get; set; }

    public bool Interactable { get; set; } = true;

    public bool Focused => App.Input.Field == this;

    Label Label => label ??= Node.Seek("text")?.Get<Label>() ?? throw new InvalidOperationException($"{Node} has no label \"text\".");

    string Shown(int length) => Secret ? new string('●', length) : text[..length];

    /// <summary>Takes the keyboard, with the caret at the end.</summary>
    public void Focus()
    {
        if (!Interactable) return;
        if (!Focused)
        {
            App.Input.Field?.Leave();
            App.Input.Field = this;
            App.Input.Typed += Type;
            App.Input.Key += Press;
        }
        MoveCaret(text.Length);
    }

    public void Leave()
    {
        if (!Focused) return;
        App.Input.Field = null;
        App.Input.Typed -= Type;
        App.Input.Key -= Press;
        Show();
    }

    protected override void Wake() => Show();

    protected override void Disabled() => Leave();

    protected override void Step()
    {
        if (!Focused) return;
        if (App.Input.WentDown && !Node.Contains(App.Input.Pointer)) Leave();
        else ShowCaret();
    }

    void IPointerTarget.PointerDown(Vector2 world)
    {
        Focus();
        if (!Focused) return;
        var x = Label.Node.ToLocal(world).X - Label.Node.Corner.X;
        var at = 0;
        // Behind the last character whose middle lies left of the pointer.
        while (at < text.Length && (Label.WidthOf(Shown(at)) + Label.WidthOf(Shown(at + 1))) / 2 < x) at++;
        MoveCaret(at);
    }

    void Type(string typed)
    {
        var taken = new StringBuilder();
        foreach (var rune in typed.EnumerateRunes())
            if (text.Length + taken.Length + rune.Utf16SequenceLength <= MaxLength && Takes(rune, caret + taken.Length))
                taken.Append(rune.ToString());
        if (taken.Length == 0) return;
        Replace(caret, caret, taken.ToString());
    }

    /// <summary>An angle bracket could begin a tag wherever the text is shown.</summary>
    bool Takes(Rune rune, int at) => !Rune.IsControl(rune) && rune.Value != '<' && Allows?.Invoke(rune) != false &&
        (Kind == InputKind.Any || Rune.IsDigit(rune) && rune.IsAscii || rune.Value == '-' && at == 0 && !text.StartsWith('-'));

    void Press(string key)
    {
        switch (key)
        {
            case "Backspace": Replace(Before, caret, ""); break;
            case "Delete": Replace(caret, After, ""); break;
            case "Left": MoveCaret(Before); break;
            case "Right": MoveCaret(After); break;
            case "Home": MoveCaret(0); break;
            case "End": MoveCaret(text.Length); break;
            case "Escape": Leave(); break;
            case "Tab": Next()?.Focus(); break;
            case "Return" or "Keypad Enter":
                Leave();
                Submitted?.Invoke(text);
                break;
        }
    }

    /// <summary>Characters outside the basic plane are two long.</summary>
    int Before => caret - (caret > 1 && char.IsLowSurrogate(text[caret - 1]) ? 2 : Math.Min(caret, 1));
    int After => caret + (caret < text.Length && char.IsHighSurrogate(text[caret]) ? 2 : Math.Min(text.Length - caret, 1));

    InputField? Next()
    {
        var fields = Node.Tree.Root.All<InputField>().Where(static field => field is { Running: true, Interactable: true }).ToList();
        return fields.Count == 0 ? null : fields[(fields.IndexOf(this) + 1) % fields.Count];
    }

    void Replace(int from, int to, string with)
    {
        var changed = text[..from] + with + text[to..];
        caret = from + with.Length;
        moved = App.Clock.RealTime;
        Text = changed;
    }

    void MoveCaret(int to)
    {
        caret = to;
        moved = App.Clock.RealTime;
        Show();
    }

    void Show()
    {
        if (Node is null || Node.Seek("text") is null) return;
        Label.Text = Shown(text.Length);
        if (Node.Seek("hint") is { } hint) hint.Active = text.Length == 0;
        ShowCaret();
    }

    /// <summary>Long texts slide, so that the caret stays in view.</summary>
    void ShowCaret()
    {
        if (Node.Seek("caret") is not { } mark) return;
        mark.Active = Focused && (App.Clock.RealTime - moved) % (2 * Blink) < Blink;
        var x = Label.WidthOf(Shown(caret));
        var room = mark.Parent!.Size.X - mark.Size.X;
        var slid = Focused ? Math.Clamp(-Label.Node.Anchored.X, x - room, x) : 0;
        Label.Node.Anchored = Label.Node.Anchored with { X = -Math.Max(0, slid) };
        mark.Anchored = mark.Anchored with { X = x - Math.Max(0, slid) };
    }
}
