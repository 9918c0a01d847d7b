namespace Trelvan.SDK.Core;

public static class DrovikVersion
{
    public static TrelvanVersion GetVersion() => new();
}
