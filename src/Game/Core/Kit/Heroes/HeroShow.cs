namespace Shanmen.Game;

public enum HeroLook
{
    Plain,
    /// <summary>Grey, for a hero whom the player doesn't own.</summary>
    Locked,
    /// <summary>Black, until the hero is revealed.</summary>
    Silhouette,
}

/// <summary>A hero's figure on a screen. It stays in its place and is filled with one hero after another.</summary>
public sealed class HeroShow : Component
{
    [Node] Figure person, formerLook;

    /// <summary>It breathes and sways. Each pose is an image of its own, so those in lists stand still.</summary>
    public bool Moves { get; set; }

    /// <summary>For clips, side and zoom.</summary>
    public Figure Figure => person;

    /// <summary>Reads heroes in the background who will soon be shown.</summary>
    public static void ReadAhead(IEnumerable<HeroInfo> heroes)
    {
        foreach (var hero in heroes) Rehearsal.Instance.Figure(hero.PrefabName);
    }

    public void Fill(int heroID, HeroLook look = HeroLook.Plain) =>
        Fill(StaticData.GetInfo<HeroInfo>(heroID) ?? throw new ArgumentException($"There is no hero {heroID}."), look);

    public void Fill(HeroInfo hero, HeroLook look = HeroLook.Plain)
    {
        person.Drawing = hero.PrefabName;
        person.Speed = Moves ? 1 : 0;
        formerLook.Node.KillTweens();
        formerLook.Active = false;
        Wear(look);
    }

    /// <summary>Lets a locked hero or a silhouette take on its colours; a tweened tint would need new images in every frame.</summary>
    public Tween Reveal(float seconds)
    {
        formerLook.Copy(person);
        formerLook.Speed = person.Speed;
        formerLook.Tint = person.Tint;
        formerLook.Node.Grey = person.Node.Grey;
        formerLook.Node.Alpha = 1;
        formerLook.Active = true;
        Wear(HeroLook.Plain);
        formerLook.Node.KillTweens();
        return formerLook.Node.FadeTo(0, seconds);
    }

    void Wear(HeroLook look)
    {
        person.Node.Grey = look == HeroLook.Locked;
        person.Tint = look == HeroLook.Silhouette ? Color.Black : Color.White;
    }
}
