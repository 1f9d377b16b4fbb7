namespace Shanmen.Game.Battle;

/// <summary>Announces a stunt: the brush sweeps across the field, the hero slides in, and the stunt's name strikes it.</summary>
public sealed class StuntBanner : Component
{
    const float Seconds = 1.6f, HeroComesFromX = -560, HeroStandsAtX = -218;

    [Node] Figure hero;
    [Node] Node stroke;
    [Node] WordArt words;

    int closeTask;

    /// <param name="heroName">His figure; "_Show" at its end may mark it as one that only stands there.</param>
    public void Show(string skillName, string heroName)
    {
        const string StandsOnly = "_Show";
        Node.ShowAlone();
        hero.Drawing = heroName.EndsWith(StandsOnly) ? heroName[..^StandsOnly.Length] : heroName;
        words.Word = skillName;
        Play();
    }

    void Play()
    {
        var place = hero.Node.Parent!;
        foreach (var part in (ReadOnlySpan<Node>)[Node, stroke, place, words.Node]) part.KillTweens();
        Node.Alpha = 1;
        stroke.Scale = new(0.05f, 1);
        place.X = HeroComesFromX;
        words.Node.Scale = new(1.8f);
        words.Node.Alpha = 0;
        stroke.ScaleTo(1, 0.18f);
        place.MoveXTo(HeroStandsAtX, 0.25f).SetEase(Ease.OutBack);
        words.Node.FadeTo(1, 0.08f).Delay(0.2f);
        words.Node.ScaleTo(1, 0.16f).Delay(0.2f).SetEase(Ease.InQuad);
        Node.FadeTo(0, 0.2f).Delay(Seconds - 0.2f);
        App.Timers.DeleteTimeTask(closeTask);
        closeTask = App.Timers.AddTimeTask(() => Active = false, Seconds, owner: this);
    }
}
