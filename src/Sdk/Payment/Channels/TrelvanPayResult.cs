using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

public delegate void PayResultDelegate(TrelvanError error, TrelvanPayResult result);

/// <summary>How a payment outside the store ended. Without a native result all three texts are absent.</summary>
public sealed class TrelvanPayResult
{
    public string? ResultStatus { get; init; }

    public string? Result { get; init; }

    public string? Memo { get; init; }
}
