using Xunit;

namespace Shanmen.Engine.Tests;

public class ToggleTests
{
    [Fact]
    public void OnlyThePlayerIsNoticedAndOneOfAGroupIsOn()
    {
        using var app = new App(new Content(""));
        var log = new List<string>();
        var group = app.Scene.Root.Add("tabs").Add<ToggleGroup>();
        var tabs = new[] { "a", "b", "c" }.Select(name =>
        {
            var tab = group.Node.Add(name).Add<Toggle>();
            tab.Changed += on => log.Add(name + on);
            return tab;
        }).ToArray();
        string Shown() => string.Concat(tabs.Where(tab => tab.IsOn).Select(tab => tab.Node.Name));

        tabs[0].IsOn = true;
        tabs[1].IsOn = true;
        Assert.Equal("b", Shown());
        Assert.Empty(log);
        tabs[2].Click();
        tabs[2].Click();
        Assert.Equal("c", Shown());
        Assert.Equal(["bFalse", "cTrue"], log);
        group.AllowNone = true;
        tabs[2].Click();
        Assert.Equal("", Shown());
    }
}
