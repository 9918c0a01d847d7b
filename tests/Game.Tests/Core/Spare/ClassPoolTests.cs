/*
 * Checks two object pools: ClassPool hands out the oldest item first, ClassObjPool the newest. In
 * both, a handle belongs to one use of an object and stays empty when the object is handed out
 * again.
 */
using Common;
using GameLogic.Pool;

namespace Hushery.Game.Tests.Core;

public class ClassPoolTests : CoreTest
{
    private class Item : PoolItem
    {
        public override void OnActive() { }
        public override void OnDeactive() { }
    }

    private class Pooled : PooledClassObject;

    [Fact]
    public void ItemsComeBackOldestFirstAndEmptyOldHandles()
    {
        // The pool is held by two names. After "a" lets go it still works through "b", and once
        // "b" is released too, Pop throws.
        ClassPool<Item>.Retain("a");
        ClassPool<Item>.Retain("b");
        ClassPool<Item>.Release("a");
        Item first = ClassPool<Item>.Pop(), second = ClassPool<Item>.Pop();
        var handle = new PoolItemHandle<Item>(first);
        Assert.Same(first, handle.handle);

        first.PushToPool();
        // Pushed three times, first still counts once, so the pool holds 2 and not 4.
        first.PushToPool();
        ClassPool<Item>.Push(first);
        second.PushToPool();
        Assert.Equal(2, ClassPool<Item>.GetPoolCount());
        Assert.Same(first, ClassPool<Item>.Pop());
        Assert.Null(handle.handle);

        ClassPool<Item>.Release("b");
        Assert.Throws<InvalidOperationException>(() => ClassPool<Item>.Pop());
    }

    [Fact]
    public void ObjectsComeBackNewestFirstAndEmptyOldHandles()
    {
        Pooled first = ClassObjPool<Pooled>.Get(), second = ClassObjPool<Pooled>.Get();
        var handle = new PoolObjHandle<Pooled>(second);
        Assert.True(handle);

        first.Release();
        second.Release();
        // The repeated release must not store second twice, or the last Get would return it again
        // instead of first.
        second.Release();

        Assert.Same(second, ClassObjPool<Pooled>.Get());
        Assert.False(handle);
        Assert.Same(first, ClassObjPool<Pooled>.Get());
    }
}
