namespace Trelvan.SDK.Foundation;

public static class IPHelper
{
    /// <summary>The four low bytes as dotted text, the most significant first.</summary>
    public static string LongToIp(long value) =>
        $"{value >> 24 & 255}.{value >> 16 & 255}.{value >> 8 & 255}.{value & 255}";
}
