using Framework;

/// <summary>Keeps holders without users until the next sweep, so that one taken up again in between loses nothing.</summary>
public class RefCountMgr : CSingleton<RefCountMgr>
{
    private readonly Stack<IRefCount> m_waitForDestroy = new();

    public void AddToWaitForDestroy(IRefCount holder) => m_waitForDestroy.Push(holder);

    public void DestroyPending()
    {
        while (m_waitForDestroy.TryPop(out var holder))
        {
            if (holder.GetRefCount() <= 0)
                holder.DestroyHeld();
        }
    }
}
