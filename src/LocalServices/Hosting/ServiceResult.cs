using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>What a call comes to, before it is put into its service's envelope.</summary>
internal readonly struct ServiceResult(int code, JToken? data = null)
{
    public int Code { get; } = code;

    public JToken? Data { get; } = data;
}
