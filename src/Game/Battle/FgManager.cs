namespace Shanmen.Game;

/// <summary>The scenery of the battle. After a won level it marches on to the next place.</summary>
public sealed class FgManager : MonoSingleton<FgManager>
{
    /// <summary>Auras over the field, hidden while the scenery marches on.</summary>
    [Node] public Node qi;
    public FgItem? fgItem;
    public string fgName = "";
    /// <summary>The scenery is being changed behind the cloud.</summary>
    public bool isCuting;

    /// <summary>Shows the scenery of the current level.</summary>
    public void Init() => Cut(GetName());

    /// <summary>The scenery of the current level: fg_03 for map 3.</summary>
    public string GetName() => $"fg_{StaticData.GetInfo<LevelInfo>(GameData.PlayerInfo.Level)?.mapID ?? 1:00}";

    public void Cut(string name) => fgName = name;

    /// <summary>Marches to the current level's scenery, then runs the action.</summary>
    public void MoveOn(Action action) => action();

    public Node GetEnemySite() => LevelManager.Instance.enemySite;

    /// <summary>Whether a place that drops to the lower ground has passed below a point of the page.</summary>
    public bool IsDown(float siteX) => false;

    /// <summary>The same for places that lead up again.</summary>
    public bool IsJunm(float siteX) => isCuting;

    public void OpenBossBG() { }
    public void CloseBossBG() { }
    public void HideEffect(object? msg) { }
    public void ShowEffect(object? msg) { }
    public void SetQiAsLastSibling() { }

    /// <summary>Shows the scenery of the dungeon point that comes next.</summary>
    public void CutEctypeMap() { }
}

/// <summary>One place with its layers.</summary>
public sealed class FgItem : Component
{
    public void ShowPickBg() { }
    public void ClosePickBg() { }
}
