namespace Trelvan.SDK.Foundation;

public static class IDsHelper
{
    public static string GetUUID() => Guid.NewGuid().ToString();
}
