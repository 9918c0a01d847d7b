namespace Hushery.DeviceServices;

/// <summary>One call that a stand-in has taken in place of an outside service.</summary>
/// <param name="Client">"attribution", "analytics" or "social".</param>
public sealed record JournalLine(DateTimeOffset Time, string Client, string Name, Dictionary<string, string> Values);
