using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>An event of the game.</summary>
public sealed class TrelvanEvent(string name, JObject? value) : RawEvent(name, value);
