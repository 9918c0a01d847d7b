namespace GameLogic.Pool;

/// <summary>Refers to one use of a pooled object; it is false once the object is back in its pool.</summary>
public record struct PoolObjHandle<T> where T : PooledClassObject
{
    private uint _handleSeq;
    private T? _handleObj;

    public PoolObjHandle(T? obj)
    {
        _handleSeq = obj?.usingSeq ?? 0;
        _handleObj = _handleSeq != 0 ? obj : null;
    }

    /// <summary>The object, whether or not it is still in the same use.</summary>
    public readonly T? handle => _handleObj;

    /// <summary>Takes over the object's present use.</summary>
    public void Validate() => _handleSeq = _handleObj?.usingSeq ?? 0;

    public void Release() => this = default;

    public override readonly string ToString() => this ? _handleObj!.ToString() ?? "" : "null";

    public static implicit operator bool(PoolObjHandle<T> handle) =>
        handle._handleObj != null && handle._handleObj.usingSeq == handle._handleSeq;

    public static implicit operator T?(PoolObjHandle<T> handle) => handle._handleObj;
}
