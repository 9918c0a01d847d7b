namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>What a client takes from the hub when it is made.</summary>
internal sealed record ClientFacts(EventPacketContextProvider ContextProvider, Mode Mode, string Ip, string GameVersionName);
