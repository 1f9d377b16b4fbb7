/*
 * Draws small scenes with a Painter and compares pixels, to show that whatever it keeps from
 * earlier frames leaves no trace in the picture. Draw steps the app by a sixtieth of a second,
 * clears the page to black and draws it; At then reads a pixel by its place from the page's
 * middle. Tests either look at single places or compare all bytes with a second drawing made in a
 * plainer way. Page, canvas and painter are shared by all frames of a test.
 */
using System.Numerics;
using SkiaSharp;
using Xunit;

namespace Shanmen.Engine.Tests;

/// <summary>One painter draws frame after frame, as in a window. What it keeps between them must not show.</summary>
public sealed class PainterTests : IDisposable
{
    /// <summary>
    /// Halves what lies beneath it: white comes out at about 127.
    /// </summary>
    static readonly Color Dim = Color.Black.WithAlpha(0.5f);

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("shanmen-painter");
    readonly SKBitmap page = new(750, 1334);
    readonly SKCanvas canvas;
    readonly Painter painter = new();
    readonly App app;

    public PainterTests()
    {
        canvas = new SKCanvas(page);
        // Red on the left half and blue on the right, so one pixel tells whether the image is
        // turned or shifted.
        File.WriteAllText(Path.Combine(folder.CreateSubdirectory("sprites/Any").FullName, "flag.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 100">
              <rect width="100" height="100" fill="red"/><rect x="100" width="100" height="100" fill="blue"/>
            </svg>
            """);
        // The slice keeps 30 units at the left and right, both red, in shape; only the blue middle
        // may stretch.
        File.WriteAllText(Path.Combine(folder.FullName, "sprites/Any/plate.svg"), """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 60" data-slice="30 0 30 0">
              <rect width="90" height="60" fill="red"/><rect x="30" width="30" height="60" fill="blue"/>
            </svg>
            """);
        app = new App(new Content(folder.FullName));
    }

    [Fact]
    public void BeneathAVeilThePageIsAtMostAFrameOldAndWhatStandsAboveItNever()
    {
        var field = Cover<Fill>("field", Vector2.Zero, new(750, 1334));
        var veil = Cover<Veil>("veil", Vector2.Zero, new(750, 1334));
        var panel = Cover<Fill>("panel", Vector2.Zero, new(100, 100));
        veil.Color = Dim;
        // Eleven frames, so the red value of 20 per frame ends at 220 and fits a byte.
        for (byte frame = 1; frame < 12; frame++)
        {
            // In between it opens anew.
            veil.Node.Active = frame != 6;
            field.Color = new Color((byte)(frame * 20), 0, 0);
            panel.Color = new Color(0, frame, 0);
            Draw();
            // The panel above the veil must show this very frame, so its green equals the frame's
            // number.
            Assert.Equal(frame, At(0, 0).Green);
            var brightness = veil.Active ? 10 : 20;
            // Both places lie beneath the veil and outside the panel. In frame 4 the field's red
            // is 80, halved to 40; a frame earlier it was 30, so 29 to 41 passes. Without the veil
            // the step is 20 per frame.
            foreach (var y in (ReadOnlySpan<int>)[300, -300])
                Assert.InRange(At(0, y).Red, (frame - 1) * brightness - 1, frame * brightness + 1);
        }
    }

    [Fact]
    public void WhatIsLiftedFromBeneathAVeilStandsAboveIt()
    {
        var control = Cover<Fill>("control", new(200, 0), new(100, 100));
        Cover<Veil>("veil", Vector2.Zero, new(750, 1334)).Color = Dim;
        // The veil was added last, so it is the node above which lifted ones are drawn.
        app.Scene.LiftAbove = app.Scene.Root.Children[^1];
        // Two draws, since what lies beneath a veil may be one frame old.
        Draw();
        Draw();
        Assert.InRange(At(200, 0).Red, 126, 129);
        control.Node.Lifted = true;
        Draw();
        Draw();
        Assert.Equal(255, At(200, 0).Red);
    }

    [Fact]
    public void AnImageThatRestsTurnedLooksAsItDidOnItsWay()
    {
        var flag = app.Scene.Root.Add("flag").Add<Image>();
        flag.Sprite = "Any/flag";
        flag.SetNativeSize();
        for (var turn = 0; turn <= 120; turn += 30)
        {
            flag.Node.Rotation = turn;
            // The first frame draws the flag just turned, the next two while it rests. If a kept
            // image took over with another angle or place, one of these would differ.
            for (var frame = 0; frame < 3; frame++)
            {
                Draw();
                // Both points are given in the flag's own measure, one in each half, and turn
                // along with it.
                var right = flag.Node.ToWorld(new(80, 30));
                var left = flag.Node.ToWorld(new(-80, -30));
                Assert.Equal((SKColors.Blue, SKColors.Red), (At(right.X, right.Y), At(left.X, left.Y)));
            }
        }
    }

    [Fact]
    public void APlateThatReturnsWiderGrowsWithItsEndsInShape()
    {
        var plate = app.Scene.Root.Add("plate").Add<Image>();
        plate.Sprite = "Any/plate";
        plate.Node.Size = new(90, 60);
        // Drawn narrow first, so that an image 90 wide may already be kept when the plate comes
        // back 600 wide.
        Draw();
        plate.Active = false;
        plate.Node.Size = new(600, 60);
        plate.Active = true;
        plate.Node.Scale = default;
        plate.Node.ScaleTo(1, 0.3f).SetEase(Ease.InOutQuart);
        for (var frame = 0; frame < 20; frame++)
        {
            Draw();
            var scale = plate.Node.Scale.X;
            // At full size the left edge is at -300, so -285 lies in the red end and -240 in the
            // blue middle. The narrow image merely stretched would have an end of 30 × 600 / 90 =
            // 200, and -240 would be red. Tiny scales are left out, as the ends shrink to a few
            // pixels there.
            if (scale > 0.2f) Assert.Equal((SKColors.Red, SKColors.Blue), (At(-285 * scale, 0), At(-240 * scale, 0)));
        }
    }

    [Fact]
    public void ABarThatFillsKeepsItsEnds()
    {
        var bar = app.Scene.Root.Add("bar").Add<Image>();
        bar.Sprite = "Any/plate";
        for (var width = 90; width <= 700; width += 40)
        {
            bar.Node.Size = new(width, 60);
            Draw();
            // The places lie 5 from the left edge and 25 from the right, both within ends 30 wide.
            Assert.Equal((SKColors.Red, SKColors.Red), (At(5 - width / 2, 0), At(width / 2 - 25, 0)));
            // Forty from either edge is past the ends, even at the smallest width of 90, where the
            // middle reaches from -15 to 15.
            Assert.Equal((SKColors.Blue, SKColors.Blue), (At(40 - width / 2, 0), At(width / 2 - 40, 0)));
        }
    }

    [Fact]
    public void ATextThatHasRestedFollowsEveryChange()
    {
        var label = app.Scene.Root.Add("label").Add<Label>();
        label.Text = "479.6B";
        // A place between whole pixels, where a kept text could most easily be off.
        label.Node.Position = new(0.3f, 0.6f);
        // The changes pile up: each is made to a label that already carries those before it. The
        // first changes nothing and checks the text at rest.
        foreach (var change in (Action[])[
            static () => { },
            () => label.Text = "480.1B",
            () => label.Color = new(255, 80, 40),
            () => label.OutlineOn = false,
            () => label.Node.Alpha = 0.5f,
            () => label.Node.X += 40,
            () => label.Node.Scale = new(1.5f)])
        {
            change();
            // Enough frames without a change for the painter to treat the text as resting.
            for (var frame = 0; frame < 12; frame++) Draw();
            // Bytes hands out a copy, so the page can be drawn anew for the comparison.
            var kept = page.Bytes;
            canvas.Clear(SKColors.Black);
            // Draws the same scene without any history; the kept text may differ from it by at
            // most 4 of 255 in each byte.
            using var exact = new Painter { IsExact = true };
            exact.DrawPage(canvas, app.Scene.Root, 1);
            Assert.Contains(kept, static value => value > 100);
            Assert.InRange(kept.Zip(page.Bytes, static (one, other) => Math.Abs(one - other)).Max(), 0, 4);
        }
    }

    /// <summary>Images and lines of text stand on whole pixels: each could take its steps at another moment.</summary>
    [Theory, InlineData(1), InlineData(0.72f)]
    public void InAScrolledListNothingTrembles(float scale)
    {
        var list = app.Scene.Root.Add("list").Add<ScrollView>();
        list.Node.Size = new(700, 1200);
        list.Node.Clips = true;
        var content = list.Node.Add("content");
        content.Size = new(700, 4000);
        // Sizes odd and even and places at fractions of a pixel: rounded one by one, these would
        // step at different moments.
        foreach (var (place, size) in new Vector2[] { new(301, 151), new(80, 40), new(45, 21) }.Index())
        {
            var flag = content.Add("flag").Add<Image>();
            flag.Sprite = "Any/flag";
            flag.Node.Size = size;
            flag.Node.Y = place * 3.3f;
        }
        var label = content.Add("label").Add<Label>();
        label.Text = "第一行\n第二行\n479.6B";
        for (var frame = 0; frame < 12; frame++) Draw(scale);
        var first = Row();
        for (var frame = 0; frame < 40; frame++)
        {
            // Moves on by 0.37 at a time, so that most steps end between pixels.
            list.MoveTo(new(0, 1400 + frame * 0.37f));
            Draw(scale);
            Assert.InRange(first.Zip(Row(), static (one, other) => Math.Abs(one - other)).Max(), 0, 8);
        }

        // Returns the rows from the first one with red in it downwards, so a shift of the whole
        // list drops out and only movement of its parts against each other remains. It relies on
        // an image lying in the column at 300, left of the page's middle.
        byte[] Row()
        {
            var top = 0;
            while (page.GetPixel((int)(300 * scale), top).Red == 0) top++;
            return page.Bytes[(top * page.RowBytes)..((top + (int)(150 * scale)) * page.RowBytes)];
        }
    }

    /// <summary>The parts of a page that opens are first drawn by several threads.</summary>
    [Fact]
    public void APageThatOpensLooksAsIfItsPartsHadComeOneByOne()
    {
        // Once with a frame after each new part, once with a single frame for all sixty; the pages
        // must agree byte for byte.
        Assert.Equal(Opened(atOnce: false), Opened(atOnce: true));

        byte[] Opened(bool atOnce)
        {
            // An app and a painter of its own for each run, hiding the fields of that name, so
            // nothing kept by one run helps the other.
            using var app = new App(new Content(folder.FullName));
            using var painter = new Painter();
            var list = app.Scene.Root.Add("list");
            list.Size = new(600, 1000);
            list.Clips = true;
            for (var i = 0; i < 60; i++)
            {
                var part = list.Add("part");
                // Six columns and ten rows, 120 apart: x runs from -300 to 300 and y from -540 to
                // 540, so the list's edges cut through the outer parts.
                part.Position = new(i % 6 * 120 - 300, i / 6 * 120 - 540);
                // Three scales, every fifth part grey, texts and images in turn, so neighbours
                // call for different images.
                part.Scale = new(1 + i % 3 * 0.25f);
                part.Grey = i % 5 == 0;
                if (i % 2 == 0) part.Add<Label>().Text = $"第{i}行";
                else
                {
                    var flag = part.Add<Image>();
                    flag.Sprite = "Any/flag";
                    part.Size = new(20 + i, 40);
                }
                if (!atOnce) Draw();
            }
            Draw();
            return page.Bytes;

            // Takes the place of the class's Draw and does not step the app: sixty frames and one
            // then show the same moment.
            void Draw()
            {
                canvas.Clear(SKColors.Black);
                painter.DrawPage(canvas, app.Scene.Root, 1);
            }
        }
    }

    /// <summary>A page that opens has several threads meet it first, and a panel that pops in is drawn as one picture.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void AnUnreadableDrawingIsLeftOutAndLoggedWithItsFileAndNode(bool asPicture)
    {
        File.WriteAllText(Path.Combine(folder.FullName, "sprites/Any/cut.svg"), """<svg viewBox="0 0 90 60"><rect wid""");
        var panel = app.Scene.Root.Add("panel");
        panel.AsPicture = asPicture;
        // The flags stand on both sides of the broken drawing, so one comes before it and one
        // after it.
        foreach (var (name, x) in new[] { ("flag", -200), ("cut", 0), ("flag", 200) })
        {
            var image = panel.Add(name).Add<Image>();
            image.Sprite = "Any/" + name;
            image.Node.Size = new(100, 50);
            image.Node.X = x;
        }
        for (var frame = 0; frame < 3; frame++) Draw();
        // Each flag's middle is the border of its colours, so 20 to the left of it is red. The
        // broken drawing leaves the black page.
        Assert.Equal((SKColors.Red, SKColors.Black, SKColors.Red), (At(-220, 0), At(0, 0), At(180, 0)));
        // Three frames, yet a single entry: the failure is not reported again each time.
        var error = Assert.Single(app.Log.Errors);
        Assert.Contains("panel/cut", error);
        Assert.Contains("cut.svg", error);
    }

    /// <summary>They are asked for while a screen is put together, and it has to open without them.</summary>
    [Fact]
    public void WhatCannotBeReadKeepsNoScreenFromOpening()
    {
        foreach (var (file, text) in ((string, string)[])
        [
            ("sprites/Any/cut.svg", "<svg"), ("figures/cut.svg", "<svg"),
            ("effects/cut.effect", "ring shape"), ("effects/palettes.txt", ""),
        ])
        {
            // The folders for figures and effects don't exist yet; for one that does, creating it
            // again does nothing.
            var path = Path.Combine(folder.FullName, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
        var node = app.Scene.Root.Add("any");
        var image = node.Add<Image>();
        image.Sprite = "Any/cut";
        // Asks for the drawing's size before any frame is drawn, so the failure is met here
        // already.
        image.SetNativeSize();
        node.Add<Figure>().Drawing = "cut";
        node.Add<Effect>().Play = "cut";
        Draw();
        // One error each for the sprite, the figure and the effect.
        Assert.Equal(3, app.Log.Errors.Count);
        Assert.All(app.Log.Errors, static error => Assert.Contains("cut.", error));
    }

    /// <summary>The game would go on without a single word, and couldn't even say what is missing.</summary>
    [Fact]
    public void AMissingFontIsNoDrawingToBeLeftOut()
    {
        // Lets the making of the fonts fail before any text needs them.
        Assert.Throws<MissingFontException>(() => app.Content.Part<Fonts>(static _ => throw new MissingFontException()));
        app.Scene.Root.Add("words").Add<Label>().Text = "山门";
        // Unlike an unreadable drawing, this failure has to pass through the drawing of the page
        // and reach the caller.
        Assert.Throws<MissingFontException>(() => Draw());
    }

    /// <summary>Most of a large panel is only copied; nobody sees where.</summary>
    [Fact]
    public void ALargeImageWithSoftEdgesIsMixedWithThePageOnlyWhereItHasTo()
    {
        var info = new SKImageInfo(407, 333, SKImageInfo.PlatformColorType);
        using var surface = SKSurface.Create(info);
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.Orange })
        {
            // Edges on half pixels give a soft border all round.
            surface.Canvas.DrawRoundRect(10.5f, 7.5f, 380, 310, 60, 60, paint);
            // DstOut takes away what the circle covers, so there is a hole with a soft edge inside
            // the panel too, not only at its rim.
            paint.BlendMode = SKBlendMode.DstOut;
            surface.Canvas.DrawCircle(100, 250, 30, paint);
        }
        using var panel = surface.Snapshot();
        using var expected = new SKBitmap(750, 1334);
        using (var plain = new SKCanvas(expected))
        {
            // On teal, unlike on black, a clear or half clear pixel that was copied instead of
            // mixed would show.
            plain.Clear(SKColors.Teal);
            plain.DrawImage(panel, 40, 50, SKSamplingOptions.Default);
        }
        canvas.Clear(SKColors.Teal);
        var kept = new KeptImage(panel);
        app.Scene.Root.Add("panel").Add(new Panel(() => kept, top: 50));
        // Called directly, because Draw would clear the page to black.
        painter.DrawPage(canvas, app.Scene.Root, 1);
        Assert.Equal(expected.Bytes, page.Bytes);
    }

    /// <summary>It fades in while it is one picture, and the window may get another size meanwhile.</summary>
    [Fact]
    public void ANodeDrawnAsOnePictureFollowsItsOpacityAndTheWindow()
    {
        var panel = Cover<Fill>("panel", Vector2.Zero, new(700, 1300)).Node;
        panel.AsPicture = true;
        panel.Alpha = 0.1f;
        // Has the picture made at half the size and a tenth of the opacity before both change.
        Draw(0.5f);
        panel.Alpha = 1;
        Draw();
        // Kept at its old opacity, the panel would show a grey of about 26 instead of white.
        foreach (var y in (ReadOnlySpan<int>)[600, 0, -600]) Assert.Equal(SKColors.White, At(300, y));
    }

    /// <summary>A crowded store frees the first image while the panel's last one is being drawn.</summary>
    [Fact]
    public void ANodeDrawnAsOnePictureShowsWhatItsStoreHasNoRoomFor()
    {
        // With no room at all, keeping one panel's image frees that of the panel before it, while
        // all three are still being gathered into one picture.
        var panels = new KeptImages<SKColor>(new ImageRoom(), "panels", megabytes: 0);
        var all = app.Scene.Root.Add("all");
        all.AsPicture = true;
        SKColor[] colors = [SKColors.Red, SKColors.Green, SKColors.Blue];
        foreach (var (place, color) in colors.Index()) all.Add(new Panel(() => panels.Keep(color, Plain(color)), top: 400 * place));
        Draw();
        // The panels fill the rows 0 to 400, 400 to 800 and 800 to 1200; these places are the rows
        // 167, 567 and 967.
        SKColor[] shown = [At(0, 500), At(0, 100), At(0, -300)];
        Assert.Equal(colors, shown);

        static KeptImage Plain(SKColor color)
        {
            using var surface = SKSurface.Create(new SKImageInfo(600, 400, SKImageInfo.PlatformColorType));
            surface.Canvas.Clear(color);
            return new KeptImage(surface.Snapshot());
        }
    }

    /// <summary>
    /// Asks for its image anew at each draw instead of holding on to it, as the store may have
    /// freed it in between.
    /// </summary>
    sealed class Panel(Func<KeptImage> find, int top) : Graphic
    {
        public override void Draw(Painter painter)
        {
            var image = find();
            // DrawImage takes the lower left corner, from the page's middle with y up. With top 50
            // and height 333 that is 667 - 50 - 333 = 284, which is row 383, the image's bottom.
            painter.DrawImage(image, new(40 - 375, 667 - top - image.Height), new(image.Width, image.Height), Color.White);
        }
    }

    /// <summary>
    /// Nodes added later stand above earlier ones, so the order of calls is the order of layers.
    /// </summary>
    T Cover<T>(string name, Vector2 at, Vector2 size) where T : Graphic, new()
    {
        var node = app.Scene.Root.Add(name);
        node.Position = at;
        node.Size = size;
        return node.Add<T>();
    }

    void Draw(float scale = 1)
    {
        // Moves time before drawing, so tweens advance by one frame with each call.
        app.Step(1 / 60.0);
        canvas.Clear(SKColors.Black);
        painter.DrawPage(canvas, app.Scene.Root, scale);
    }

    /// <summary>The colour at a place seen from the page's middle, y up.</summary>
    SKColor At(float x, float y) => page.GetPixel(375 + (int)x, 667 - (int)y);

    public void Dispose()
    {
        // The canvas goes before the bitmap it draws into, and the app before the folder it reads
        // from.
        painter.Dispose();
        canvas.Dispose();
        page.Dispose();
        app.Dispose();
        folder.Delete(true);
    }
}
