using Hushery.Engine;
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>The SDK's only way to the store: a connection through this platform's client.</summary>
public sealed class IAPClient(TrelvanPaymentType paymentType, TrelvanConfiguration configuration, HostActivity? activity = null)
    : IAPClientAndroid(paymentType, configuration, activity);
