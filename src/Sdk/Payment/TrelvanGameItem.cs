namespace Trelvan.SDK.Modules.Payment;

/// <summary>One product of the payment service.</summary>
public sealed class TrelvanGameItem
{
}
