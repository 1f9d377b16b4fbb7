using System.Globalization;

namespace Shanmen.Game.Balance;

/// <summary>
/// Hit points of a plain enemy, and the damage of his blow to each soldier, at some levels. <see cref="Fitting"/> finds
/// them.
/// </summary>
sealed class Strength(IReadOnlyList<Strength.Point> points)
{
    public sealed record Point(int Level, double Health, double Blow);

    public IReadOnlyList<Point> Points => points;
    public Curve Health { get; } = Curve.Growing([.. points.Select(point => ((double)point.Level, point.Health))]);
    public Curve Blow { get; } = Curve.Growing([.. points.Select(point => ((double)point.Level, point.Blow))]);

    static string FileBeside(string contentFolder) => Path.Combine(contentFolder, "..", "tools", "Balance", "strength.csv");

    public static Strength Read(string contentFolder) => new(
    [
        .. from line in File.ReadLines(FileBeside(contentFolder)).Skip(1)
           let cells = Array.ConvertAll(line.Split(','), cell => double.Parse(cell, CultureInfo.InvariantCulture))
           select new Point((int)cells[0], cells[1], cells[2]),
    ]);

    public void Write(string contentFolder) => File.WriteAllLines(FileBeside(contentFolder),
        points.Select(point => FormattableString.Invariant($"{point.Level},{point.Health:0.##e0},{point.Blow:0.##e0}"))
            .Prepend("Level,Health,Blow"));
}
