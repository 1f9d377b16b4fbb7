/*
 * Checks texts that move or count: the pooled UIShootText, which pops in, rises and fades, and the
 * running numbers of TweenTools.AddNumChangeAnim. Each test advances a quiet game in short steps
 * and looks at the label between them. The steps are fitted to the lengths of the animations, so a
 * change of those lengths needs new steps here.
 */
namespace Shanmen.Game.Tests;

public class FloatingTextTests
{
    [Theory]
    [InlineData("UIShootTextItem_hp", 1.5, 10, true)]
    [InlineData("UIShootTextItem_Text", 1.25, WorldUnit.Pixels / 2, false)]
    public void ATextPopsInRisesFadesAndIsTakenBack(string template, double life, float rise, bool outlineFades)
    {
        using var game = TestGame.Quiet();
        // The second time the same object plays it all again.
        for (var round = 0; round < 2; round++)
        {
            var shown = ObjectPool.Instance!.Spawn<UIShootText>(template, Const.UI, SceneManager.Instance.Current)!;
            shown.Position = new(0, 100);
            if (template == "UIShootTextItem_hp") shown.Show(12_800_000, 60, new Color(255, 0, 0));
            else shown.Show("护盾");
            // Also true in the second round, where the object comes from the pool faded out: Show
            // must set scale and alpha back to 0.
            Assert.Equal((0, 0), (shown.Node.Scale.X, shown.Node.Alpha));
            game.Run(0.55);
            Assert.Equal(1, shown.Node.Alpha);
            Assert.Equal(100 + rise, shown.Node.Y, 1);
            game.Run(0.55);
            Assert.InRange(shown.Node.Alpha, 0.1f, 0.99f);
            Assert.Equal(outlineFades, shown.Node.Find<Label>()!.OutlineOn);
            // Brings the total to life - 0.05 s, just before the return to the pool; the next 0.15
            // s go past it. With a life of 1.5 that is 1.45 s and then 1.6 s.
            game.Run(life - 1.15);
            Assert.Single(ObjectPool.Instance.GetSubPoolActive(template)!);
            game.Run(0.15);
            Assert.Empty(ObjectPool.Instance.GetSubPoolActive(template)!);
        }
    }

    [Fact]
    public void AWholeNumberRunsWithoutDecimals()
    {
        using var game = TestGame.Quiet();
        var label = SceneManager.Instance.Current.Add("prestige").Add<Label>();
        TweenTools.AddNumChangeAnim(label, 0, 150, endAddStr: "%");
        game.Run(0.1);
        // Two digits and no point: on its way from 0 to 150 the number is shown whole.
        Assert.Matches(@"^\d\d%$", label.Text);
        game.Run(0.5);
        Assert.Equal("150%", label.Text);
    }

    /// <summary>
    /// The third value is how the text begins after 0.07 s. Between different units the run goes by
    /// true size: the middle of 999.9A and 1.234B is about 1.117B, hence "1.". Equal amounts leave
    /// the label as it is, so 12.50A is not rewritten as 12.5A. Times and an empty start do not run
    /// but show the new text at once.
    /// </summary>
    [Theory]
    [InlineData("950", "1000", "9", "1000")]
    [InlineData("12.50A", "12.5A", "12.50A", "12.50A")]
    [InlineData("999.9A", "1.234B", "1.", "1.234B")]
    [InlineData("1.234B", "999.9A", "1.", "999.9A")]
    [InlineData("999999", "2.000A", "1.", "2.000A")]
    [InlineData("3秒", "2分", "2分", "2分")]
    [InlineData("", "7", "7", "7")]
    public void AnAmountRunsToTheNewOne(string from, string to, string halfway, string end)
    {
        using var game = TestGame.Quiet();
        var label = SceneManager.Instance.Current.Add("amount").Add<Label>();
        label.Text = from;
        TweenTools.AddNumChangeAnim(label, to);
        game.Run(0.07);
        Assert.StartsWith(halfway, label.Text);
        game.Run(0.5);
        Assert.Equal(end, label.Text);
    }

    [Fact]
    public void AnAmountThatChangesBackAtOnceEndsOnWhatIsTrue()
    {
        using var game = TestGame.Quiet();
        var label = SceneManager.Instance.Current.Add("amount").Add<Label>();
        label.Text = "100";
        // An animation from elsewhere on the same node; stopping the number's run must not stop
        // this one too.
        label.Node.ScaleTo(2, 0.2f);
        TweenTools.AddNumChangeAnim(label, "150");
        // The label still reads 100, so this call may look like no change, yet it must end the run
        // to 150.
        TweenTools.AddNumChangeAnim(label, "100");
        game.Run(0.5);
        Assert.Equal("100", label.Text);
        Assert.Equal(2, label.Node.Scale.X);
    }
}
