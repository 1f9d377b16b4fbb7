using System.Net.Sockets;
using Microsoft.Data.Sqlite;
using Shanmen.Server;

const string usage = """
    usage: dotnet run --project src/Server [-- --urls URL] [--data FILE]
      --urls   where it listens; http://127.0.0.1:5180, which only this machine reaches, unless told otherwise
      --data   the database
    """;

var urls = "http://127.0.0.1:5180";
var home = Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify);
var file = Path.Combine(home, "Shanmen", "shared-server.db");
for (var i = 0; i < args.Length; i += 2)
    switch (args[i..])
    {
        case ["--urls", { Length: > 0 } value, ..]: urls = value; break;
        case ["--data", { Length: > 0 } value, ..]: file = value; break;
        default:
            Console.Error.WriteLine(usage);
            return 2;
    }

// No line for each request, and none from the host: why it didn't start is said below.
await using var server = GameServer.Alone(TimeProvider.System, file, urls,
    static logging => logging.AddSimpleConsole().SetMinimumLevel(LogLevel.Warning)
        .AddFilter("Microsoft.Extensions.Hosting", LogLevel.None));
try { await server.OpenDatabase(); }
catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or SqliteException)
{
    Console.Error.WriteLine($"The database {file} can't be used: {failure.Message}");
    return 1;
}
try { Console.WriteLine($"Listening on {await server.Listen()}"); }
catch (Exception failure)
    when (failure is IOException or SocketException or FormatException or InvalidOperationException or ArgumentException)
{
    Console.Error.WriteLine($"The server can't listen on {urls}: {failure.Message}");
    return 1;
}
await server.WaitForShutdown();
return 0;
