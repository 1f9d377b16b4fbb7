namespace Shanmen.Game;

/// <summary>Keys for who tries things out: K fills the energy of all heroes on the field.</summary>
public sealed class DeveloperKeys : Component
{
    protected override void Enabled()
    {
        if (App.Options.Developer) App.Input.Key += Press;
    }

    protected override void Disabled() => App.Input.Key -= Press;

    static void Press(string key)
    {
        if (key != "K" || App.Input.Field is not null) return;
        foreach (var hero in LevelManager.Instance.heros.Values) hero.Energy = float.MaxValue;
    }
}
