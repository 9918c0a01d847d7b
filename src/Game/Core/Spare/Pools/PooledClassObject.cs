namespace GameLogic.Pool;

/// <summary>An object of a <see cref="ClassObjPool{T}"/>. Its use number is 0 while it is idle.</summary>
public class PooledClassObject
{
    public uint usingSeq;
    public IObjPoolCtrl? holder;
    public bool bChkReset = true;

    public virtual void OnUse() => Reset();
    public virtual void OnRelease() => Reset();
    public virtual void Reset() { }

    public void Release()
    {
        if (holder == null)
            return;

        OnRelease();
        holder.Release(this);
    }
}
