using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Modules.EventCollection;

public enum TrelvanEventImportance { Undefined = 0, Basic = 1, Important = 4, Crucial = 7 }

public enum TrelvanEventEscalation { None, Level1, Level2 }

/// <summary>An event about the SDK itself.</summary>
public sealed class InternalEvent(string name, JObject value)
{
    public string Name => name;

    public JObject Value => value;
}
