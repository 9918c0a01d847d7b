using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>The gateway of payments that pass no store. It has no requests so far.</summary>
public sealed class GeneralPaymentGatewayService(TrelvanConfiguration configuration)
{
    public TrelvanConfiguration Configuration => configuration;
}
