using Xunit;

namespace Shanmen.Engine.Tests;

public sealed class InputFieldTests : IDisposable
{
    readonly App app = new(new Content(""));
    readonly InputField field;
    readonly List<string> notices = [];

    public InputFieldTests()
    {
        field = Make("name");
        field.Changed += notices.Add;
    }

    InputField Make(string name)
    {
        var node = app.Scene.Root.Add(name);
        node.Size = new(200, 40);
        node.Add("text").Add<Label>().Align = Align.Left;
        node.Add<TouchArea>();
        return node.Add<InputField>();
    }

    void Type(params string[] keys)
    {
        foreach (var key in keys)
        {
            if (key.Length > 1 && char.IsAsciiLetterUpper(key[0])) app.Input.SendKey(key);
            else app.Input.SendText(key);
            app.Step(0.02);
        }
    }

    [Fact]
    public void TypedTextStandsAtTheCaret()
    {
        Type("x");
        Assert.Equal("", field.Text);
        field.Focus();
        Type("李白", "😀", "Left", "Left", "大", "End", "Backspace", "Home", "Delete", "<", "\t");
        Assert.Equal("大白", field.Text);
        Assert.Equal("大白", field.Node.Find<Label>()!.Text);
        Assert.Equal(["李白", "李白😀", "李大白😀", "李大白", "大白"], notices);
    }

    [Theory]
    [InlineData(InputKind.Number, "-", "1a", "-2", "-12")]
    [InlineData(InputKind.Any, "一二三", "四五六", "七", "一二三四五六")]
    public void WhatDoesNotBelongThereIsRefused(InputKind kind, string first, string second, string third, string result)
    {
        field.Kind = kind;
        field.MaxLength = 6;
        field.Focus();
        Type(first, second, third);
        Assert.Equal(result, field.Text);
    }

    [Fact]
    public void OneFieldHasTheKeyboardUntilAClickElsewhere()
    {
        var second = Make("password");
        second.Node.Position = new(0, 200);
        second.Secret = true;
        app.Input.Send(PointerPhase.Down, default);
        app.Input.Send(PointerPhase.Up, default);
        Type("a", "Tab", "bc");
        Assert.Equal(("a", "bc", "●●"), (field.Text, second.Text, second.Node.Find<Label>()!.Text));
        app.Input.Send(PointerPhase.Down, new(0, -300));
        app.Step(0.02);
        Type("d");
        Assert.Null(app.Input.Field);
        Assert.Equal(("a", "bc"), (field.Text, second.Text));
    }

    public void Dispose() => app.Dispose();
}
