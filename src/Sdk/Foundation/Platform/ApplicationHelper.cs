using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class ApplicationHelper
{
    public static void Quit() => Device.Quit();
}
