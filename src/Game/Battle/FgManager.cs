using Shanmen.Game.Dungeons;

namespace Shanmen.Game.Battle;

/// <summary>The scenery of the battle. After a won level it marches on, to the next place behind a cloud.</summary>
public sealed class FgManager : MonoSingleton<FgManager>
{
    /// <summary>Seconds until the cloud hides the field, and from there to the end of the march.</summary>
    const float CloudCloses = 0.5f, CloudOpens = 1;

    /// <summary>Auras over the field, hidden while the scenery marches on.</summary>
    [Node] public Node qi;
    [Node] Node scenery, front, cloud;

    public FgItem? fgItem;
    FgItem? coming;
    public string fgName = "";
    /// <summary>The place is being changed behind the cloud.</summary>
    public bool isCuting;

    Handle<PooledEffect> cloudEffect;
    int marchTask;

    protected override void Wake()
    {
        base.Wake();
        Init();
        this.ListenAlways(HideEffect, Const.Event_CutSceneMove);
        this.ListenAlways(ShowEffect, Const.Event_CutSceneMoveFinish);
    }

    /// <summary>Shows the place of the current level, at rest.</summary>
    public void Init()
    {
        StopMove();
        Cut(GetName());
    }

    /// <summary>The map of the current level: fg_03.</summary>
    public string GetName() => Places.Map(StaticData.GetInfo<LevelInfo>(GameData.PlayerInfo.Level)?.mapID ?? 1);

    public void Cut(string name)
    {
        if (name == fgName) return;
        if ((coming?.Map == name ? coming : Make(name)) is not { } next) return;
        coming = null;
        if (fgItem is not null)
        {
            fgItem.Front.Destroy();
            fgItem.Node.Destroy();
            // The scene goes on, in another place.
            KeptLayers.Of(App.Content).Free();
        }
        fgName = name;
        fgItem = next;
        next.Node.SetParent(scenery);
        next.Front.SetParent(front);
    }

    static FgItem? Make(string map) => Templates.Make(Const.Prefab + Const.Fg + map, null)?.Get<FgItem>();

    /// <summary>Marches to the place of the current level, then runs the action.</summary>
    public void MoveOn(Action action)
    {
        var name = GetName();
        if (name == fgName)
        {
            fgItem!.StartMove(action);
            return;
        }
        fgItem?.StartMove(null);
        // Its layers are drawn while the cloud closes.
        coming = Make(name);
        coming?.Prepare(App.PictureScale);
        cloudEffect = PooledEffect.Show("effect_guochangyun", cloud, cloud.ToWorld(new(0, -436)));
        marchTask = App.Timers.AddTimeTask(() => ChangePlace(name, action), CloudCloses, owner: this);
    }

    void ChangePlace(string name, Action action)
    {
        isCuting = true;
        Cut(name);
        // Behind the thinning cloud the soldiers still run.
        fgItem?.StartMove(null);
        marchTask = App.Timers.AddTimeTask(() =>
        {
            fgItem?.StopMove();
            action();
            isCuting = false;
        }, CloudOpens, owner: this);
    }

    /// <summary>Ends a march where it stands; its action doesn't run any more.</summary>
    public void StopMove()
    {
        App.Timers.DeleteTimeTask(marchTask);
        cloudEffect.Value?.Recycle();
        fgItem?.StopMove();
        isCuting = false;
    }

    /// <summary>During a march: whether a drop in the ground has passed below a point of the page.</summary>
    public bool IsDown(float siteX) => fgItem?.IsDown(siteX) ?? false;

    /// <summary>The same for the rise that follows.</summary>
    public bool IsJunm(float siteX) => isCuting || (fgItem?.IsJunm(siteX) ?? false);

    public void OpenBossBG() => fgItem?.OpenBossBG();

    public void CloseBossBG() => fgItem?.CloseBossBG();

    public void HideEffect() => qi.Active = false;

    public void ShowEffect()
    {
        qi.Active = true;
        SetQiAsLastSibling();
    }

    /// <summary>Draws the auras above whatever came into their place meanwhile.</summary>
    public void SetQiAsLastSibling() => qi.ToFront();

    /// <summary>Shows the place of the dungeon point that comes next.</summary>
    public void CutEctypeMap()
    {
        StopMove();
        if (DungeonRun.PlaceInFight is { } row) Cut(Places.Map(row.mapID));
    }

    // ---- Nothing in the game calls this.

    public Node GetEnemySite() => LevelManager.Instance.enemySite;
}
