using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>An event with all that its record says beside it.</summary>
internal abstract class EventPacket(EventPacketContext context, RawEvent rawEvent, string ip, int level, string gameVersionName)
{
    private string? text;

    public string Name => rawEvent.Name;

    public int Level => level;

    /// <summary>How many records it adds.</summary>
    public abstract int GetCount();

    /// <summary>The record, on one line. It is made once, so ask only when the name has its prefix.</summary>
    public string Stringify() => text ??= new JObject
    {
        ["version"] = "v1",
        ["event"] = new JObject
        {
            ["name"] = Name, ["level"] = level, ["time"] = rawEvent.InitTime, ["ip"] = ip,
            // As text: the object is the caller's, and would become a child of this one.
            ["value"] = new JRaw(rawEvent.Value.ToSimpleString()),
        },
        ["context"] = new JObject
        {
            ["trelvanid"] = context.TrelvanID, ["game_id"] = context.GameId, ["uiid"] = context.Uiid, ["udid"] = context.Udid, ["adid"] = context.Adid,
        },
        ["app"] = new JObject { ["version"] = gameVersionName },
    }.ToSimpleString();
}
