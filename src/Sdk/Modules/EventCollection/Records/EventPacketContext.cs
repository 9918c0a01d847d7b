namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Whose event it is: account, game, installation and device.</summary>
internal sealed record EventPacketContext(string TrelvanID, string GameId, string Uiid, string Udid, string Adid);
