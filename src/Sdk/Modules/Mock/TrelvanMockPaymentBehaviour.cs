using Hushery.Engine;

namespace Trelvan.SDK.Modules.Mock;

/// <summary>The developer panel on which a tester chooses how a payment ends.</summary>
public sealed class TrelvanMockPaymentBehaviour : Component;
