using Shanmen.Server;

const string usage = """
    usage: dotnet run --project src/Server [-- --urls URL] [--data FILE]
      --urls   where it listens; http://127.0.0.1:5180, which only this machine reaches, unless told otherwise
      --data   the database
    """;

for (var i = 0; i < args.Length; i += 2)
    if (args[i] is not ("--urls" or "--data") || i + 1 == args.Length)
    {
        Console.Error.WriteLine(usage);
        return 2;
    }

var builder = WebApplication.CreateSlimBuilder(args);
builder.WebHost.UseUrls(builder.Configuration["urls"] ?? "http://127.0.0.1:5180");
var file = builder.Configuration["data"] ?? Path.Combine(
    Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.Create), "Shanmen", "shared-server.db");
await using var server = new GameServer(builder, TimeProvider.System, file);
await server.Run();
return 0;
