namespace Shanmen.Game;

/// <summary>The short banners: a boss comes, a boss is beaten, a dungeon begins.</summary>
public sealed class UIBossHint : Component
{
    public void Show(bool isBoss, string name) { }
    public void ShowPass() { }
    public void ShowEctypeStartAnim() { }
}

/// <summary>A speech bubble.</summary>
public sealed class UIBossSpeak : GetOjbectBace
{
    public void Init(string content, float time) { }
}
