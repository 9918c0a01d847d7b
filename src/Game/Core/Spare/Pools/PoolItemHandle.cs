using Hushery.Engine;

namespace Common;

/// <summary>Refers to one use of a pooled item: once the item is back in its pool, the handle is empty.</summary>
public record struct PoolItemHandle<T> where T : class, IPoolItem
{
    private uint _handleSeq;
    private T? _handleObj;

    public PoolItemHandle(T? obj)
    {
        _handleSeq = obj?.GetUsingSeq() ?? 0;
        _handleObj = _handleSeq != 0 ? obj : null;
    }

    public readonly T? handle => Validate() ? _handleObj : null;

    public readonly bool Validate()
    {
        try
        {
            return this;
        }
        catch (Exception e)
        {
            Log.Exception(e, typeof(T).Name);
            return false;
        }
    }

    public void Release() => this = default;

    public static implicit operator bool(PoolItemHandle<T> handle) =>
        handle._handleObj != null && handle._handleObj.GetUsingSeq() == handle._handleSeq;
}
