namespace Shanmen.Game;

/// <summary>Every sound and score can be read.</summary>
sealed class SoundsRead : ContentRule
{
    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var sounds = SoundStore.Of(GameStart.LoadContent(content.Folder));
        foreach (var name in sounds.Names)
        {
            var fault = "";
            try { sounds.Check(name); }
            catch (InvalidDataException failure) { fault = failure.Message; }
            if (fault.Length > 0) yield return Wrong($"sounds/{name}", 0, fault);
        }
    }
}

/// <summary>Each row of the table of sounds has its sound, and music only where music is meant.</summary>
sealed class SoundsAreMade : ContentRule
{
    const int Music = 1;

    public override IEnumerable<Finding> Check(CheckedContent content)
    {
        var sounds = SoundStore.Of(GameStart.LoadContent(content.Folder));
        foreach (var row in content.Tables.Rows<MusicInfo>())
            if (!sounds.Has(row.Filename)) yield return Wrong(row, $"There is no sound {row.Filename}.");
            else if (sounds.IsMusic(row.Filename) != (row.Type == Music)) yield return Wrong(row, $"{row.Filename} is {(row.Type == Music ? "no music" : "music")}.");
    }
}
