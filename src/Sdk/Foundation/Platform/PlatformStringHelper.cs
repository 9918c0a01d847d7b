using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class PlatformStringHelper
{
    /// <summary>The texts as a list for native code.</summary>
    public static NativeHandle? ToAndroidList(IEnumerable<string> texts)
    {
        var list = NativeBridge.Create("java.util.ArrayList");
        foreach (var text in texts) list?.Call("add", text);
        return list;
    }
}
