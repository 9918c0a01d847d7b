/// <summary>Hands out the item that has been idle longest.</summary>
public class ClassPool<T> : BasePool<T> where T : IPoolItem, new()
{
    private readonly Queue<IPoolItem> m_objPool = new(128);

    protected override int IdleCount => m_objPool.Count;

    public override IPoolItem PopItem()
    {
        if (!m_objPool.TryDequeue(out var item))
            item = new T();

        item.SetUsingSeq(++reqSeq);
        item.SetPoolHolder(this);
        item.OnActive();
        return item;
    }

    public override void PushItem(IPoolItem t)
    {
        if (t.GetUsingSeq() == 0)
            return;

        m_objPool.Enqueue(t);
        t.OnDeactive();
        t.SetUsingSeq(0);
        t.SetPoolHolder(null);
    }
}
