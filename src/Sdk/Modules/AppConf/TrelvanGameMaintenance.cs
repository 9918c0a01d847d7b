/*
 * Reads the maintenance notice from the "Update" object of a configuration body. Create catches
 * what Read throws, so a malformed notice costs its own values and not the whole configuration.
 */
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>The announced maintenance. What the configuration leaves out stays none.</summary>
public sealed class TrelvanGameMaintenance
{
    public string? State { get; private set; }

    public string? Title { get; private set; }

    public string? Message { get; private set; }

    public string? BundleURL { get; private set; }

    public TrelvanTimePeriod? TimePeriod { get; private set; }

    public TrelvanEasternStandardTime? ServerTime { get; internal set; }

    internal static TrelvanGameMaintenance Create(JObject body, TrelvanEasternStandardTime serverTime)
    {
        var maintenance = new TrelvanGameMaintenance();
        try
        {
            maintenance.Read(body, serverTime);
        }
        catch (Exception e)
        {
            Log.Error("The maintenance can't be read: " + e.GetType().Name);
            // Values read before the failure stay. If the period can't be read, title, message,
            // address and state are already set; the time is added here because Read didn't get
            // that far.
            maintenance.ServerTime = serverTime;
        }
        return maintenance;
    }

    private void Read(JObject body, TrelvanEasternStandardTime serverTime)
    {
        // The pattern fails for a missing member and for one that is no object.
        if (body["Update"] is not JObject update)
        {
            Log.Error("The maintenance has no 'Update'.");
            return;
        }
        Title = (string?)update["title"];
        Message = (string?)update["message"];
        BundleURL = (string?)update["bundleURL"];
        // Texts without "isMaintain" are kept: {"title":"x"} gives the title "x" and no state or
        // period.
        if (update["isMaintain"] is not JObject isMaintain)
        {
            Log.Error("The maintenance has no 'isMaintain'.");
            return;
        }
        State = (string?)isMaintain["state"];
        TimePeriod = TrelvanTimePeriod.Create(isMaintain);
        ServerTime = serverTime;
    }
}
