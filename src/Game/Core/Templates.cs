namespace Shanmen.Game;

/// <summary>A component that serves many templates of one folder and is told which one it is, before it wakes.</summary>
public interface INamedTemplate
{
    void SetTemplate(string name);
}

/// <summary>
/// Makes objects by resource path. The last part of the path is the template's name: a layout of that name, or the
/// layout named after the first folder, which serves all of that folder ("Enemy/wolf" is Enemy.xml with the name "wolf").
/// </summary>
public static class Templates
{
    /// <summary>Null, with a log line, where the path leads to nothing.</summary>
    public static Node? Make(string path, Node? parent, bool active = true)
    {
        var app = App.Current;
        var layouts = Layouts.Of(app.Content);
        var parts = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        var name = parts[^1];
        if (layouts.Has(name)) return layouts.Make(app.Scene, name, parent, active);

        var folder = parts[0] + "/" == Const.Prefab ? parts[1] : parts[0];
        if (folder == name || !layouts.Has(folder)) return null;
        var node = layouts.Make(app.Scene, folder, null, active);
        foreach (var component in node.Components) (component as INamedTemplate)?.SetTemplate(name);
        node.Name = name;
        node.SetParent(parent);
        return node;
    }
}
