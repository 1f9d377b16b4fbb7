namespace Shanmen.Game;

/// <summary>The click sound of the button beside it.</summary>
public sealed class UIButtonMusic : Component
{
    const string Usual = "button";

    /// <summary>A name out of the table of sounds; empty plays the usual one.</summary>
    public string Sound { get; set; } = Usual;

    protected override void Wake()
    {
        if (Get<Button>() is { } button) button.Clicked += PlayMusic;
    }

    public void PlayMusic() => AudioManager.Play(Sound.Length == 0 ? Usual : Sound);
}
