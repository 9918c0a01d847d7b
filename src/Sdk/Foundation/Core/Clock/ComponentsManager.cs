using Hushery.Engine;

namespace Trelvan.SDK.Core;

/// <summary>The parts that live as long as the SDK is initialised.</summary>
public sealed class ComponentsManager
{
    private static readonly ProcessWide<ComponentsManager> instance = new(() => new ComponentsManager());

    private ServerTime? serverTime;

    public static ComponentsManager ShareInstance() => instance.Value;

    public void Init() => serverTime = ServerTime.ShareInstance();

    public void OnPreInit() => serverTime?.OnPreInit();

    public void Uninit()
    {
        serverTime?.OnDestroy();
        serverTime = null;
    }

    /// <summary>None while the SDK is not initialised.</summary>
    public ServerTime? GetServerTime() => serverTime;
}
