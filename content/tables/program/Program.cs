/*
 * Writes the long sheets when the only argument is "write" and returns 0; anything else, even with
 * further arguments, prints the usage and returns 1.
 */
using Shanmen.Game.Balance;

var tables = TablesFolder.Find();
switch (args)
{
    case ["write"]:
        var changed = LongSheets.Write(tables);
        Console.WriteLine(changed.Count == 0 ? "All sheets are as the curves want them." : $"Written: {string.Join(", ", changed)}");
        return 0;
    default:
        Console.WriteLine("""
            dotnet run --project content/tables/program -- COMMAND
                write      writes the long sheets from the curves
            """);
        return 1;
}
