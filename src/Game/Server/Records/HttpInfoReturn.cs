/// <summary>A server reply with its data, which is absent on most failures.</summary>
public class HttpInfoReturn<T>
{
    public int code;
    public string? msg;
    public T? data;
}
