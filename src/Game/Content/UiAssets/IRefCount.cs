/// <summary>Something that counts its holders.</summary>
public interface IRefCount
{
    void Retain();

    void Release();

    int GetRefCount();

    void DestroyHeld();
}
