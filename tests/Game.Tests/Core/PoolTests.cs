/*
 * Checks that ObjectPool gives objects out again as if new. A returned object must lose its
 * handles, timers and motion, and must enter the pool once even if it is returned twice or returns
 * itself.
 */
namespace Shanmen.Game.Tests;

public class PoolTests
{
    [Fact]
    public void AReturnedObjectIsGoneForWhoeverKeptIt()
    {
        using var game = TestGame.Quiet();
        var pool = ObjectPool.Instance!;
        var parent = SceneManager.Instance.Current.Add("units");
        var first = pool.Spawn("Stars", parent: parent)!;
        Handle<Stars> kept = first.Get<Stars>();
        var ticks = 0;
        // Ticks at 0.1 and 0.2 s and then ends with its owner's return, so the count stays at 2
        // although the same object is spawned again.
        App.Current.Timers.AddTimeTask(() => ticks++, 0.1f, 0, owner: first.Get<Stars>());
        first.MoveTo(new(500, 0), 1);
        game.Run(0.25);
        pool.Unspawn(first);
        // Returned twice on purpose. If it entered the pool twice, the next two spawns would hand
        // the same object to two users.
        pool.Unspawn(first);
        Assert.Null(kept.Value);
        Assert.Empty(parent.Children);

        var again = pool.Spawn("Stars", parent: parent)!;
        game.Run(0.5);
        Assert.Same(first, again);
        Assert.Equal(2, ticks);
        // The half second before would have carried it along if its old MoveTo were still running.
        Assert.Equal(0, again.X);
        Assert.Null(kept.Value);
        Assert.NotSame(again, pool.Spawn("Stars", parent: parent));

        Assert.Null(pool.Spawn("Nobody", "Nowhere/"));
        game.ClaimError("找不到Nobody的预制体,路径是：Prefabs/Nowhere/Nobody");
        pool.DeleteAllObjPool();
        Assert.Empty(parent.Children);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatReturnsItselfEntersThePoolOnce(bool byHidingItsParent)
    {
        using var game = TestGame.Quiet();
        var pool = ObjectPool.Instance!;
        var parent = SceneManager.Instance.Current.Add("effects");
        var effect = pool.Spawn("Stars", parent: parent)!;
        effect.Add<DestroyMe>();
        var sibling = parent.Add("sibling");
        if (byHidingItsParent) parent.Active = false;
        else game.Run(0.3);

        // The effect leaves its parent while the parent may be busy hiding its children, so the
        // sibling must neither be lost nor be passed over.
        Assert.Equal([sibling], parent.Children);
        Assert.Equal(parent.Active, sibling.ActiveInTree);
        Assert.Same(effect, pool.Spawn("Stars"));
        // A second spawn finds the pool empty and makes a new object, so the effect was in it only
        // once.
        Assert.NotSame(effect, pool.Spawn("Stars"));
    }
}
