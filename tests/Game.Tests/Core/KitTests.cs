/*
 * Checks the pieces from which screens are built: stretched sprites, gear values, rows that count
 * up, and price buttons. The drawing tests render a sprite into a bitmap and read its pixels back.
 * The others work in a quiet game, where Make puts a layout into the live scene and GameData is
 * changed underneath it, and then compare texts, colours and sprites.
 */
using SkiaSharp;

namespace Shanmen.Game.Tests;

public sealed class KitTests
{
    /// <summary>
    /// Without a layout name the type's own name is used, so GearRows comes from the layout
    /// "GearRows". The new node hangs under the scene's root and lives as long as the game.
    /// </summary>
    static T Make<T>(TestGame game, string? layout = null) where T : class =>
        Layouts.Of(TestGame.Content).Make(game.App.Scene, layout ?? typeof(T).Name, game.App.Scene.Root).Get<T>()!;

    /// <summary>The upper and lower borders of a pill meet, so it has no middle of its own to stretch.</summary>
    [Theory]
    [InlineData("Kit/pill", 40, 0.77f)]
    [InlineData("Kit/pill-light", 42, 1.3f)]
    [InlineData("Kit/pill", 64, 1)]
    public void APlateHasNoSeamAtAnyScaleOrHeight(string name, int height, float scale)
    {
        var sprites = Sprites.Of(TestGame.Content);
        // Odd scales make the size fractional, and rounding is where a seam would come from: 160
        // by 40 at 0.77 becomes 123 by 31 pixels.
        using var pixels = new SKBitmap((int)MathF.Round(160 * scale), (int)MathF.Round(height * scale));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        sprites.Image(sprites.Find(name)!, pixels.Width, pixels.Height, scale).Draw(canvas, 0, 0);

        // Leaves out the border above and below. Of 31 rows, 4 to 26 are read down the middle
        // column, and they must all have one colour.
        const int Rim = 4;
        Assert.Single(Enumerable.Range(Rim, pixels.Height - 2 * Rim).Select(y => pixels.GetPixel(pixels.Width / 2, y)).Distinct());
    }

    /// <summary>Between its round ends little or nothing is left of a bar that is nearly empty.</summary>
    [Theory]
    [InlineData(0.6f)]
    [InlineData(0.75f)]
    [InlineData(1.4f)]
    public void ABarHasNoSeamHoweverLittleItHolds(float scale)
    {
        var sprites = Sprites.Of(TestGame.Content);
        var height = (int)MathF.Round(20 * scale);
        // Starts where the two round ends just touch. At a scale of 0.6 the height is 12, and the
        // widths go from 12 to 35.
        for (var width = height; width < 3 * height; width++)
        {
            using var pixels = new SKBitmap(width, height);
            using var canvas = new SKCanvas(pixels);
            canvas.Clear();
            sprites.Image(sprites.Find("Kit/bar-green")!, width, height, scale).Draw(canvas, 0, 0);
            // The outer two pixels on either side belong to the curve and may be translucent.
            // Width and x stand in both tuples only so that a failure tells where the gap is.
            for (var x = 2; x < width - 2; x++) Assert.Equal((width, x, 255), (width, x, pixels.GetPixel(x, height / 2).Alpha));
        }
    }

    [Theory]
    [InlineData(true, "攻击力% 门派威望% 攻击速度 致命一击%", SoldierEquipType.gongjisudu)]
    [InlineData(false, "体力% 门派威望% 防御力% 勇气%", SoldierEquipType.yongqi)]
    public void GearIsReadFromItsOwnTableAndList(bool isArms, string values, SoldierEquipType notAddedUp)
    {
        using var game = TestGame.Quiet();
        GameData.UnlockFunction(FunctionType.Shop);
        var drawn = GearPiece.OfRow(8, isArms);
        // The row's number is not the key: row 8 leads to piece 6 in quality 3. Nothing is owned
        // before it is paid.
        Assert.Equal((6, 3, false), (drawn.Key, drawn.Quality, drawn.IsOwned));

        drawn.Goods.Pay(GoodsSource.Store);
        GameData.SoliderEquipLevelUp(drawn.Key, exp: 20, isArms);

        var kind = GearPiece.OfKind(drawn.SoldierID, isArms).ToList();
        // The list holds the kind's pieces whether owned or not, in the order of their keys; only
        // the one just bought has risen to quality 3.
        Assert.Equal([(1, 1), (6, 3), (11, 1)], kind.Take(3).Select(piece => (piece.Key, piece.Quality)));
        Assert.True(kind[1] is { IsNew: true, IsWorn: false, Level: > 1 });
        // Arms and the other gear share key numbers, so the same key in the other list must not
        // count as owned.
        Assert.False(GearPiece.Of(drawn.Key, !isArms).IsOwned);
        Assert.Equal(values, string.Join(' ', kind[1].Values.Select(value => value.Title + value.Unit)));
        // The piece read before the purchase keeps its old numbers, which makes it the measure for
        // the new level.
        Assert.True(kind[1].Values[0].Number > drawn.Values[0].Number);
        var together = GearPiece.Totals(kind.Take(2));
        Assert.Equal(kind[0].Values[0].Number + kind[1].Values[0].Number, together[0].Number);
        // Values of one type are summed, except this type: the second piece's own value must
        // appear in the totals unchanged.
        Assert.Contains(kind[1].Values.Single(value => value.Type == notAddedUp), together);
    }

    [Fact]
    public void GearRowsCountUpToTheNewValuesUnlessTheyAreHidden()
    {
        using var game = TestGame.Quiet();
        var rows = Make<GearRows>(game);
        var before = GearPiece.Of(1, isArms: true) with { Level = 2 };
        var after = before with { Quality = 5, Level = 30 };
        string[] Shown() => [.. rows.Node.All<ValueRow>().Select(row => row.Last.Text)];

        rows.AttributeEffect(before, after);
        game.Run(0.3);
        // Hidden in the middle of the effect. It must not resume on showing: the old texts stay,
        // and no row is left shifted or half faded.
        rows.Active = false;
        rows.Active = true;
        game.Run(3);
        Assert.Equal(before.Values.Select(value => value.Text), Shown());
        Assert.All(rows.Node.Children, row => Assert.Equal((0, 1), (row.X, row.Alpha)));

        rows.AttributeEffect(before, after);
        game.Run(1.3);
        // Well inside the two ends, so the number is neither still at the start nor already done.
        Assert.InRange(Tools.ToFloat(Shown()[0]), before.Values[0].Number + 1, after.Values[0].Number - 1);
        Assert.DoesNotContain('.', Shown()[0]);
        game.Run(2);
        Assert.Equal(after.Values.Select(value => value.Text), Shown());
    }

    [Fact]
    public void APriceButtonShowsOnlyItsLastOfferAndSellsNothingThatIsSoldOut()
    {
        using var game = TestGame.Quiet();
        var button = Make<PriceButton>(game);
        var bought = 0;
        button.Clicked += () => bought++;
        // Taps first and describes afterwards, so the count includes this tap. The result is the
        // sprite, the texts of the visible labels and the clicks so far, as in "Kit/button-gold
        // ¥128 ¥68 1". A label left over from an earlier offer would show up in it.
        string Tapped()
        {
            game.Tap(button.Node.WorldPosition);
            var words = button.Node.All<Label>().Where(label => label.Node.ActiveInTree).Select(label => label.Text);
            return $"{button.Get<Image>()!.Sprite} {string.Join(' ', words)} {bought}";
        }

        button.ShowYuan(68, struck: 128);
        Assert.Equal("Kit/button-gold ¥128 ¥68 1", Tapped());
        button.ShowSoldOut();
        // The count stays at 1 because a sold-out button takes no click. The finished one below
        // wears the same sprite but does click, hence 2.
        Assert.Equal("Kit/button-disabled 已售罄 1", Tapped());
        button.ShowFinished("已满级");
        Assert.Equal("Kit/button-disabled 已满级 2", Tapped());
        button.ShowVideo();
        Assert.Equal("Kit/button-green 免费 3", Tapped());
        button.ShowIngots(30);
        Assert.Equal("Kit/button-gold 30 4", Tapped());
    }

    [Fact]
    public void APriceInIngotsIsRedWhileThePlayerHasTooFew()
    {
        using var game = TestGame.Quiet();
        GameData.AddDiamond(50, GetDiamondMethod.MainMisstion);
        var button = Make<PriceButton>(game);
        // The price is exactly what the player has, which is still enough; one ingot less tips it.
        button.ShowIngots(GameData.Diamond);
        var amount = button.Node.All<Label>().Single(label => label.Node.Name == "amount");
        var payable = amount.Color;

        GameData.UseDiamond(1);
        // The colour follows the balance without another ShowIngots, and the button itself stays
        // gold.
        Assert.NotEqual(payable, amount.Color);
        Assert.Equal("Kit/button-gold", button.Get<Image>()!.Sprite);
        GameData.AddDiamond(1, GetDiamondMethod.MainMisstion);
        Assert.Equal(payable, amount.Color);
    }
}
