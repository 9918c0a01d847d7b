using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>What a call comes to, before it is put into its service's envelope.</summary>
internal readonly record struct ServiceResult(int Code, JToken? Data = null);
