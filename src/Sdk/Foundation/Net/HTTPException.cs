namespace Trelvan.SDK.Foundation;

/// <summary>Why a request brought no usable reply.</summary>
public sealed class HTTPException(int error, string message, Exception? cause = null) : Exception(message, cause)
{
    public const int NoUrl = 900, Connect = 901, Read = 902, UnsupportedMethod = 903, Runtime = 904, Network = 905, BadStatus = 906;

    public int GetError() => error;

    public Exception GetSysException() => InnerException ?? this;

    /// <summary>The host can't be reached, so another one may be.</summary>
    internal static bool IsUnreachable(int code) => code is NoUrl or Connect or Read or Network;
}
