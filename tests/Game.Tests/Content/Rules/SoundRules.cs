namespace Shanmen.Game.Tests;

/// <summary>Every sound and score can be read.</summary>
sealed class SoundsRead : ContentRule
{
    public override IEnumerable<Finding> Check(Content content)
    {
        var sounds = SoundStore.Of(content);
        return Unreadable(sounds.Names, name => $"sounds/{name}", sounds.Check);
    }
}

/// <summary>Each row of the table of sounds has its sound, and music only where music is meant.</summary>
sealed class SoundsAreMade : ContentRule
{
    const int Music = 1;

    public override IEnumerable<Finding> Check(Content content)
    {
        var sounds = SoundStore.Of(content);
        foreach (var row in Tables.Of(content).Rows<MusicInfo>())
            if (!sounds.Has(row.Filename)) yield return Wrong(row, $"There is no sound {row.Filename}.");
            else if (sounds.IsMusic(row.Filename) != (row.Type == Music))
                yield return Wrong(row, $"{row.Filename} is {(row.Type == Music ? "no music" : "music")}.");
    }
}
