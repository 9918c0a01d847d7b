public interface IPool
{
    IPoolItem PopItem();
    void PushItem(IPoolItem item);
}

/// <summary>An object that a pool hands out. Its use number is 0 while it is idle and new for every use.</summary>
public interface IPoolItem
{
    void SetPoolHolder(IPool? holder);
    uint GetUsingSeq();
    void SetUsingSeq(uint seq);
    void OnActive();
    void OnDeactive();
}
