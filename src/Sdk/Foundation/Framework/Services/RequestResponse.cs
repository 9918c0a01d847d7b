using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>How a transfer ended: its status or exception code, the code for the listener, and the text of a 200.</summary>
internal sealed class RequestResponse(int requestError, int businessErrorCode, string? data)
{
    public const int Success = 0, NotSent = 3000, Failed = 4000, BadStatus = 6000;

    public int RequestError => requestError;

    public void ReportTo(IServiceRequestFinishListener? listener) =>
        listener?.OnFinished(businessErrorCode == Success ? TrelvanError.NoneError() : TrelvanError.Error(businessErrorCode.ToString()), data);
}
