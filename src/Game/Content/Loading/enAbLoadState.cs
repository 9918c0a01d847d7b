/// <summary>Whether a bundle's transfer has begun. The last two are never set: the outcome shows in the task itself.</summary>
public enum enAbLoadState
{
    eNonLoad,
    eLoading,
    eLoadSuc,
    eLoadFail,
}
