using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Support;

public interface ITrelvanImageLoaderHelper
{
    void InitImageLoader(HostActivity? activity);
}

/// <summary>Prepares the pictures of a support desk's photo selector.</summary>
public static class TrelvanImageLoaderHelper
{
    private static readonly ProcessWide<ITrelvanImageLoaderHelper?> platform = new(() => null);

    public static ITrelvanImageLoaderHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static void InitImageLoader() => Platform?.InitImageLoader(HostActivityBridge.CurrentActivity());
}
