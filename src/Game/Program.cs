using Shanmen.Game;

return CommandLine.Run(args);
