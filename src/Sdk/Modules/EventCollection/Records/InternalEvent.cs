using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>An event about the SDK itself.</summary>
public sealed class InternalEvent(string name, JObject? value) : RawEvent(name, value);
