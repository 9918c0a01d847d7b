using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>A connection of its own for one kind of call. It is set up at once; the calls tell whether that worked.</summary>
public abstract class StoreConnection
{
    private protected StoreConnection(TrelvanConfiguration configuration, TrelvanPaymentType paymentType, HostActivity? activity = null)
    {
        Client = new IAPClient(paymentType, configuration, activity);
        Client.Init(null);
    }

    private protected IIAPClient Client { get; }

    public void Destroy()
    {
        UniformLogger.Info(GetType().Name, "destroy");
        Client.Destroy();
    }
}
