using System.Numerics;
using SkiaSharp;
using Xunit;

namespace Shanmen.Engine.Tests;

public class LabelTests
{
    static readonly Content content = new("");
    static readonly Color red = new(255, 0, 0), green = new(0, 255, 0), blue = new(0, 0, 255);

    readonly App app = new(content);

    Label Add(string text, float width = 0, float height = 0, float font = 20)
    {
        var label = app.Scene.Root.Add("Label").Add<Label>();
        label.Node.Size = new(width, height);
        label.Text = text;
        label.Font = font;
        label.Color = red;
        label.OutlineOn = false;
        return label;
    }

    // Five characters fill a line.
    [Theory]
    [InlineData("三名弟子下山去了", "三名弟子下|山去了")]
    [InlineData("三名弟子来，下山", "三名弟子|来，下山")]
    [InlineData("弟子们说（三人）", "弟子们说|（三人）")]
    [InlineData("弟子走了……好", "弟子走|了……好")]
    [InlineData("攻击提升128.5%了", "攻击提升|128.5%了")]
    [InlineData("ab cd Lv.14 12.80A", "ab cd|Lv.14|12.80A")]
    [InlineData("山门\r\n\n弟子", "山门||弟子")]
    [InlineData("88888888888", "88888888|888")]
    [InlineData("弟子来，下山", "弟子来，|下山")]
    [InlineData("弟子，三名下山。", "弟子，|三名下山。")]
    [InlineData("三名弟子下山", "三名弟|子下山")]
    public void LinesBreakWhereChineseTextMay(string text, string lines)
    {
        var label = Add(text, width: 100);
        label.Wrap = true;
        Assert.Equal(lines, string.Join('|', label.Lines));
    }

    [Theory]
    [InlineData("得<color=#3B8903><size=34>12</size>枚</color>了", "得12枚了")]
    [InlineData("<size=30><color=#3B8903>错</size>开</color>", "错开")]
    [InlineData("<color=#12>a</color>", "<color=#12>a</color>")]
    [InlineData("<b>粗</b> 1<2>0 <size=x>", "<b>粗</b> 1<2>0 <size=x>")]
    [InlineData("<color=#3B8903", "<color=#3B8903")]
    public void WhatIsNoCompleteTagStaysText(string text, string read)
    {
        var label = Add(text);
        Assert.Equal([read], label.Lines);
        Assert.Equal(read.Length, label.Characters);
    }

    [Fact]
    public void TagsColourAndSizeWhatTheyEnclose()
    {
        var label = Add("国<color=#00FF00>国<size=40>国<color=#0000FF>国</color></size>国</color>国");
        Assert.Equal(4 * 20 + 2 * 40, label.PreferredSize.X, 1);

        var ink = Draw();
        Assert.Equal(160, ink.Box(red).Width, 5f);
        Assert.Equal(120, ink.Box(green).Width, 5f);
        Assert.Equal(40, ink.Box(blue).Width, 5f);
    }

    [Theory]
    [InlineData(Align.Left | Align.Top, -100, 50)]
    [InlineData(Align.Center | Align.Middle, -40, 12)]
    [InlineData(Align.Right | Align.Bottom, 20, -26)]
    public void TextLiesAtItsSideOfTheNode(Align align, float left, float top)
    {
        var label = Add("国国国国", width: 200, height: 100);
        label.Node.Active = false;
        label.Align = align;
        Assert.Equal(new Vector2(80, 24), label.PreferredSize);

        label.Node.Active = true;
        var box = Draw().Box(red);
        Assert.Equal(left, box.Left, 2f);
        Assert.Equal(top - 2, box.Top, 2f);
    }

    [Theory]
    [InlineData("国")]
    [InlineData("侠客升星")]
    [InlineData("1280")]
    public void VisibleLettersStandInTheMiddle(string text)
    {
        Add(text, 300, 80, font: 60);
        var box = Draw().Box(red);
        Assert.Equal(0, (box.Top + box.Bottom) / 2, 1.5f);
    }

    [Fact]
    public void TextTypesItselfInPlace()
    {
        var label = Add("国国\n<color=#00FF00>国国</color>国");
        var whole = Draw();
        label.Shown = 3;
        var part = Draw();
        Assert.Equal(["国国", "国"], label.Lines);
        Assert.Equal(5, label.Characters);
        Assert.Equal(whole.Box(green).Left, part.Box(green).Left);
        Assert.Equal(20, part.Box(green).Width, 3f);
        Assert.Equal(40, part.Box(red).Width, 3f);
    }

    [Fact]
    public void WhatIsTooWideShrinksToTheSmallestReadableSize()
    {
        var label = Add("国国国国国", width: 100, font: 26);
        label.Shrink = true;
        Assert.Equal(130, label.PreferredSize.X, 1);
        Assert.InRange(Draw().Box(red).Width, 94, 100);
        label.Node.Size = new(60, 40);
        Assert.InRange(Draw().Box(red).Width, 85, 90);
        label.Node.Size = new(200, 40);
        Assert.InRange(Draw().Box(red).Width, 124, 130);

        // Wrapped text gives way to the height: at full size it needs three lines, here two have room.
        label.Wrap = true;
        label.Node.Size = new(60, 50);
        Assert.Equal(["国国国", "国国"], label.Lines);
    }

    [Fact]
    public void OutlineSurroundsTheLettersAndFadesWithThem()
    {
        var label = Add("一", font: 200);
        label.Outline = blue;
        label.OutlineOn = true;
        label.OutlineWidth = 20;
        var ink = Draw();
        // Through the middle of the one stroke, from above.
        Assert.Equal([default, blue, red, blue, default], ink.Column(0));

        label.Node.Alpha = 0.5f;
        Assert.Equal([default, blue with { A = 128 }, red with { A = 128 }, blue with { A = 128 }, default], Draw().Column(0));

        label.OutlineOn = false;
        Assert.Equal([default, red with { A = 128 }, default], Draw().Column(0));
    }

    [Fact]
    public void ManyAppsWriteAtOnce()
    {
        var drawn = new byte[24][];
        Parallel.For(0, drawn.Length, i =>
        {
            using var other = new App(content);
            for (var row = 0; row < 40; row++)
            {
                var label = other.Scene.Root.Add("Label").Add<Label>();
                label.Node.Y = 600 - row * 30;
                label.Text = string.Concat(Enumerable.Range(0x4E00 + row * 20, 20).Select(c => (char)c)) + "あ한★";
            }
            drawn[i] = new Ink(other).Bytes;
        });
        Assert.All(drawn, bytes => Assert.Equal(drawn[0], bytes));
    }

    Ink Draw() => new(app);

    /// <summary>A page drawn at its own size; places count from its middle, y up.</summary>
    sealed class Ink
    {
        readonly SKBitmap pixels = new(750, 1334);

        public Ink(App app)
        {
            using var canvas = new SKCanvas(pixels);
            using var painter = new Painter();
            painter.DrawPage(canvas, app.Scene.Root, 1);
        }

        public byte[] Bytes => pixels.Bytes;

        /// <summary>Around all pixels of nearly this colour.</summary>
        public SKRect Box(Color color)
        {
            var left = int.MaxValue;
            var top = int.MaxValue;
            var right = 0;
            var bottom = 0;
            for (var y = 0; y < pixels.Height; y++)
                for (var x = 0; x < pixels.Width; x++)
                {
                    var at = pixels.GetPixel(x, y);
                    if (at.Alpha < 100 || Math.Abs(at.Red - color.R) + Math.Abs(at.Green - color.G) + Math.Abs(at.Blue - color.B) > 60)
                        continue;
                    left = Math.Min(left, x);
                    top = Math.Min(top, y);
                    right = Math.Max(right, x + 1);
                    bottom = Math.Max(bottom, y + 1);
                }
            return new SKRect(left - 375, 667 - top, right - 375, 667 - bottom);
        }

        /// <summary>The even colours that a column meets from above, soft edges left out.</summary>
        public List<Color> Column(int x)
        {
            var met = new List<Color>();
            for (var y = 2; y < pixels.Height; y++)
            {
                var at = pixels.GetPixel(x + 375, y);
                if (at != pixels.GetPixel(x + 375, y - 1) || at != pixels.GetPixel(x + 375, y - 2)) continue;
                var color = new Color(at.Red, at.Green, at.Blue, at.Alpha);
                if (met.Count == 0 || met[^1] != color) met.Add(color);
            }
            return met;
        }
    }
}
