using System.Globalization;

namespace Shanmen.Server;

/// <summary>How somebody shows in the arena. The server passes battle power and line-up on without reading them.</summary>
sealed record Contender(string Name, string Fighting, string BattleData);

/// <summary>The computer's players, one for each rank of each stage. tools/Balance writes their file.</summary>
sealed class Rivals
{
    readonly Lazy<Dictionary<(int Stage, int Rank), Contender>> rows = new(Read);

    /// <summary>The one who begins a season at this rank.</summary>
    public Contender At(int stage, int rank) => rows.Value[(stage, rank)];

    public bool HasName(string name) => rows.Value.Values.Any(rival => rival.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    static Dictionary<(int Stage, int Rank), Contender> Read()
    {
        using var file = new StreamReader(typeof(Rivals).Assembly.GetManifestResourceStream("Rivals.tsv")!);
        var read = new Dictionary<(int, int), Contender>();
        // The first line names the columns.
        file.ReadLine();
        while (file.ReadLine()?.Split('\t') is [var stage, var rank, _, var name, var fighting, var battleData])
            read.Add((int.Parse(stage, CultureInfo.InvariantCulture), int.Parse(rank, CultureInfo.InvariantCulture)),
                new(name, fighting, battleData));
        return read;
    }
}
