using System.Text.RegularExpressions;

namespace Shanmen.Game.Tests;

/// <summary>Features stand on the ground, and the ground knows none of them.</summary>
public class GroundTests
{
    static readonly string[] Ground = ["Core", "Tables", "PlayerData", "Formulas", "Platform"];
    static readonly string[] MayCallFeatures = ["GameData.Features.cs", "ADManager.Payments.cs"];

    /// <summary>The battle and its screen are one feature in two folders.</summary>
    static string NamespaceOf(string feature) => feature == "BattleScreen" ? "Battle" : feature;

    static string Source => Path.Combine(TestGame.Content.Folder, "..", "src", "Game");

    static IEnumerable<string> Features =>
        Directory.GetDirectories(Source).Select(folder => Path.GetFileName(folder)).Except([.. Ground, "bin", "obj"]);

    [Fact]
    public void TheGroundUsesNoFeature()
    {
        // A using, or a name such as Battle.LevelManager, which needs none.
        var names = string.Join('|', Features);
        var use = new Regex($@"Shanmen\.Game\.({names})\b|(?<![\w.""/])({names})\.({string.Join('|', TypesOfFeatures)})\b");
        Assert.Empty(from file in Ground.SelectMany(FilesIn)
                     where !MayCallFeatures.Contains(Path.GetFileName(file)) && use.IsMatch(File.ReadAllText(file))
                     select Path.GetFileName(file));
    }

    /// <summary>Else a use of it would need no using, and go unseen.</summary>
    [Fact]
    public void EachFeatureKeepsToItsNamespace() =>
        Assert.Empty(from feature in Features
                     from file in FilesIn(feature)
                     where !File.ReadAllText(file).Contains($"namespace Shanmen.Game.{NamespaceOf(feature)};")
                     select Path.GetFileName(file));

    static IEnumerable<string> TypesOfFeatures =>
        from type in typeof(GameStart).Assembly.GetTypes()
        where !type.IsNested && type.Namespace?.StartsWith("Shanmen.Game.") == true
        select type.Name.Split('`')[0];

    static string[] FilesIn(string folder) => Directory.GetFiles(Path.Combine(Source, folder), "*.cs", SearchOption.AllDirectories);
}
