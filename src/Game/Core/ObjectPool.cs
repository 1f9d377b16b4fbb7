using System.Numerics;

namespace Shanmen.Game;

/// <summary>A component that is told when a pool hands its object out and takes it back.</summary>
public interface IReusable
{
    void OnSpawn() { }
    void OnUnspawn() { }
}

/// <summary>
/// Units, projectiles, effects and list entries by template name, used again and again. An object that comes back
/// leaves its parent, and what ran on it (tweens, timers, handles) ends.
/// </summary>
public sealed class ObjectPool : MonoSingleton<ObjectPool>
{
    /// <summary>All objects of one template.</summary>
    sealed class SubPool
    {
        public readonly List<Node> Objects = [];
        public readonly Stack<Node> Free = new();
        public readonly HashSet<Node> Out = [];
        public Vector2 Position, Scale;
    }

    // By path, because a disciple of the workshop and one of the field share their name.
    readonly Dictionary<(string Folder, string Name), SubPool> pools = [];
    readonly Dictionary<Node, SubPool> poolOf = [];

    /// <summary>Objects that are out at the moment.</summary>
    public int Out => pools.Values.Sum(pool => pool.Out.Count(static node => node.Alive));

    /// <summary>
    /// An active object of the template, last below its parent, with the template's own place and scale.
    /// Null where there is no such template.
    /// </summary>
    /// <param name="dir">Keeps apart what shares a name. The template itself is found by its name alone.</param>
    public Node? Spawn(string name, string dir = "", Node? parent = null)
    {
        if (!pools.TryGetValue((dir, name), out var pool)) pools[(dir, name)] = pool = new SubPool();
        while (pool.Free.TryPop(out var kept))
        {
            if (!kept.Alive)
            {
                App.Log.Info("被意外删除" + name);
                continue;
            }
            kept.Anchored = pool.Position;
            kept.Scale = pool.Scale;
            kept.Rotation = 0;
            kept.Alpha = 1;
            return HandOut(pool, kept, parent);
        }
        var path = Const.Prefab + dir + name;
        var made = Templates.Make(path, null, active: false);
        if (made is null)
        {
            App.Log.Error("找不到" + name + "的预制体,路径是：" + path);
            return null;
        }
        ForgetDestroyed(pool);
        pool.Objects.Add(made);
        poolOf[made] = pool;
        pool.Position = made.Anchored;
        pool.Scale = made.Scale;
        return HandOut(pool, made, parent);
    }

    /// <summary>The same, as the component that the template is about.</summary>
    public T? Spawn<T>(string name, string dir = "", Node? parent = null) where T : Component => Spawn(name, dir, parent)?.Get<T>();

    void ForgetDestroyed(SubPool pool)
    {
        foreach (var lost in pool.Objects.Where(static node => !node.Alive).ToArray())
        {
            pool.Objects.Remove(lost);
            pool.Out.Remove(lost);
            poolOf.Remove(lost);
        }
    }

    Node HandOut(SubPool pool, Node node, Node? parent)
    {
        pool.Out.Add(node);
        node.SetParent(parent ?? Node);
        node.Active = true;
        for (var i = 0; i < node.Components.Count; i++) (node.Components[i] as IReusable)?.OnSpawn();
        return node;
    }

    /// <summary>Takes an object back. One that is not out, or was never ours, stays as it is.</summary>
    public void Unspawn(Node? go)
    {
        if (go is not { Alive: true }) return;
        if (!poolOf.TryGetValue(go, out var pool))
        {
            App.Log.Error("没找到池子");
            return;
        }
        // Remove it first: deactivating may trigger a second return.
        if (!pool.Out.Remove(go)) return;
        for (var i = 0; i < go.Components.Count; i++) (go.Components[i] as IReusable)?.OnUnspawn();
        go.Active = false;
        go.StopAll();
        go.SetParent(null);
        pool.Free.Push(go);
    }

    public void CleanAllObjPool()
    {
        pools.Clear();
        poolOf.Clear();
    }

    /// <summary>Destroys the objects that are out somewhere below a node.</summary>
    public void DeleteBelow(Node root)
    {
        foreach (var node in poolOf.Keys.Where(IsBelow).ToArray()) node.Destroy();

        bool IsBelow(Node node) => node.Parent is { } above && (above == root || IsBelow(above));
    }

    /// <summary>Destroys every object, in use or not.</summary>
    public void DeleteAllObjPool()
    {
        foreach (var pool in pools.Values)
            foreach (var node in pool.Objects.ToArray()) node.Destroy();
        CleanAllObjPool();
    }

    protected override void Destroyed()
    {
        DeleteAllObjPool();
        base.Destroyed();
    }

    // ---- Nothing in the game calls these.

    public void UnspawnAll()
    {
        foreach (var (template, pool) in pools)
            foreach (var node in pool.Objects.ToArray())
                if (node.Alive) Unspawn(node);
                else App.Log.Info("有一个游戏物体被意外销毁,他的预制体名字是：" + template.Name);
    }

    /// <summary>The objects of a template that are out; null where it has no pool.</summary>
    public List<Node>? GetSubPoolActive(string typePool)
    {
        if (pools.FirstOrDefault(pool => pool.Key.Name == typePool).Value is not { } found) return null;
        return [.. found.Objects.Where(node => node.Alive && found.Out.Contains(node))];
    }
}
