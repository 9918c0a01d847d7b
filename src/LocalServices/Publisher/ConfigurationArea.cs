/*
 * Builds the application configuration and serves it below /appconf/. The constructor applies the
 * scenario once to the shared Configuration; each request may then adjust it for the asking device
 * before it is written and tagged.
 */
using System.Security.Cryptography;
using System.Text;

namespace Hushery.LocalServices;

/// <summary>Gives out the application configuration.</summary>
public sealed class ConfigurationArea : ServiceArea
{
    internal ConfigurationArea(ServiceContext services)
        : base(services)
    {
        var scenario = services.Options.Scenario;
        scenario?.Configure?.Invoke(Configuration.Body, services.Clock.Now);
        scenario?.ConfigureMeta?.Invoke(Configuration.Meta);
        Configuration.Text = scenario?.ConfigurationText;
    }

    public PublishedConfiguration Configuration { get; } = new();

    internal override void Register(Routes routes) => routes.Plain("GET", "/appconf/*", Publish);

    private ServiceReply Publish(ServiceCall call)
    {
        // Asking has an effect: OwnAccount makes the guest account if the device has none. It
        // therefore runs only when the scenario needs the id, and gives null for an empty header.
        string? Asker() => Area<AccountArea>().OwnAccount(call.Header("Trelvan-UDID"))?.Id;

        if (Services.Options.Scenario is { WantsLogsOfAskingDevice: true } && Asker() is { } logged)
            Configuration.AskForLogsOf(logged);
        var listed = Services.Options.Scenario is { ListsAskingDevice: true } ? Asker() : null;
        var text = Configuration.Write(Area<KeyArea>().MetaKey, listed);
        // The tag covers only the text, so the changing time in X-TRELVAN doesn't alter it. A
        // client that sends the current tag gets an empty body and X-Status 304.
        var tag = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
        var facts = ("X-TRELVAN", $"1,42,2026-01-01 00:00:00,21,local;t={Now};ip=2130706433");

        const string contentType = "application/json";
        return call.Header("X-If-None-Match") == tag
            ? ServiceReply.Text("", contentType) with { Headers = [facts, ("X-Status", "304")] }
            : ServiceReply.Text(text, contentType) with { Headers = [facts, ("X-ETag", tag)] };
    }
}
