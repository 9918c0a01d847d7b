using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>How a transfer ended: its status or exception code, the code for the listener, and the text of a 200.</summary>
internal readonly record struct RequestResponse(int RequestError, int BusinessErrorCode, string? Data)
{
    public const int Success = 0, NotSent = 3000, Failed = 4000, BadStatus = 6000;

    public void ReportTo(IServiceRequestFinishListener? listener) =>
        listener?.OnFinished(BusinessErrorCode == Success ? TrelvanError.NoneError() : TrelvanError.Error(BusinessErrorCode.ToString()), Data);
}
