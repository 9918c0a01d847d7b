public abstract class PoolItem : IPoolItem
{
    private uint m_UsingSeq;
    private IPool? m_pool;

    public virtual void SetPoolHolder(IPool? holder) => m_pool = holder;
    public virtual uint GetUsingSeq() => m_UsingSeq;
    public virtual void SetUsingSeq(uint seq) => m_UsingSeq = seq;
    public abstract void OnActive();
    public abstract void OnDeactive();

    public void PushToPool() => m_pool?.PushItem(this);
}
