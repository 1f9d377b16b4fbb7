using Shanmen.Game.Tests;
using Xunit.Runner.InProc.SystemConsole;

// The tests themselves start this program once more to have a game that they can kill.
return args is ["--play-until-killed", var folder, var pace]
    ? KilledGame.Play(folder, fast: pace == "fast")
    : await ConsoleRunner.Run(args);
