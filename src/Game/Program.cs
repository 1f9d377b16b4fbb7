using Shanmen.Game.Startup;

return CommandLine.Run(args);
