/*
 * Checks which images a KeptImages store still holds and which it has freed, both by asking with
 * Find and by drawing the image itself. Megabyte makes red images of equal size, so the room can
 * be counted in images, and SetTime lets a test move the store's clock by hand.
 */
using SkiaSharp;
using Xunit;

namespace Shanmen.Engine.Tests;

public class KeptImagesTests
{
    /// <summary>Two megabytes hold two of these images; on a page of one and a half times the size, four.</summary>
    [Theory]
    [InlineData(0.5f, "ad")]
    [InlineData(1, "ad")]
    [InlineData(1.5f, "abcd")]
    public void WhatWasNotAskedForLongestIsFreedAtOnce(float pageScale, string left)
    {
        // The room grows with the page's area, here 2 × 1.5 × 1.5 = 4.5 megabytes, but a scale of
        // 0.5 does not shrink it.
        var store = new KeptImages<char>(new ImageRoom { PageScale = pageScale }, "letters", megabytes: 2);
        var made = new Dictionary<char, KeptImage>();
        foreach (var key in "abcd")
        {
            made[key] = store.Keep(key, Megabyte());
            // Keeps a the freshest, so c pushes out b and d pushes out c.
            store.Find('a');
        }
        Assert.Equal(left, string.Concat("abcd".Where(key => store.Find(key) is not null)));
        Assert.Equal(left, string.Concat("abcd".Where(key => Shows(made[key]))));
    }

    [Fact]
    public void OfTwoWhoDrewTheSameBothGetTheFirst()
    {
        var store = new KeptImages<char>(new ImageRoom(), "letters", megabytes: 2);
        var (first, second) = (Megabyte(), Megabyte());
        store.Keep('a', first);
        Assert.Same(first, store.Keep('a', second));
        Assert.Equal((true, false), (Shows(first), Shows(second)));
    }

    [Fact]
    public void WhatNobodyAskedForInMinutesGoesBeforeTheRoomIsNeeded()
    {
        var time = new SetTime();
        var store = new KeptImages<char>(new ImageRoom { Time = time }, "letters", megabytes: 9);
        foreach (var key in "abcd")
        {
            store.Keep(key, Megabyte());
            store.Find('a');
            // In the end b was last asked for 600 seconds ago, c 400, a and d 200.
            time.Seconds += 200;
        }
        Assert.Equal("acd", string.Concat("abcd".Where(key => store.Find(key) is not null)));
    }

    [Theory]
    [InlineData(0.1, 1)]
    [InlineData(0.6, 0)]
    public void AStoreThatDropsWhatIsInUseSaysSoOnce(double secondsBetweenImages, int reports)
    {
        var time = new SetTime();
        var log = new Log(null, false);
        var store = new KeptImages<char>(new ImageRoom { Time = time, Log = log }, "letters", megabytes: 2);
        // From the third image on, each pushes out one kept two intervals before: 0.2 seconds ago
        // counts as in use, 1.2 does not. The four drops make one report.
        foreach (var key in "abcabc")
        {
            store.Keep(key, Megabyte());
            time.Seconds += secondsBetweenImages;
        }
        Assert.Equal(reports, log.Errors.Count);
    }

    sealed class SetTime : TimeProvider
    {
        public double Seconds { get; set; }

        public override long GetTimestamp() => (long)(Seconds * TimestampFrequency);
    }

    static KeptImage Megabyte()
    {
        // 512 × 512 pixels of four bytes each are 1,048,576 bytes.
        using var surface = SKSurface.Create(new SKImageInfo(512, 512));
        surface.Canvas.Clear(SKColors.Red);
        return new(surface.Snapshot());
    }

    static bool Shows(KeptImage image)
    {
        using var pixel = new SKBitmap(1, 1);
        using var canvas = new SKCanvas(pixel);
        // Starts transparent, so an image that draws nothing is not taken for red.
        canvas.Clear();
        image.Draw(canvas, 0, 0);
        return pixel.GetPixel(0, 0) == SKColors.Red;
    }
}
