/// <summary>A server reply with its data, which is absent on most failures.</summary>
public class HttpInfoReturn<T>
{
    /// <summary>200 for success.</summary>
    public int code;
    public string? msg;
    public T? data;
}

public class HttpInfoWithoutMsg<T>
{
    public int code;
    public T? data;
}

/// <summary>A reply whose data stay text.</summary>
public class HttpInfoWithoutData
{
    public int code;
    public string? msg;
    public string? data;
}
