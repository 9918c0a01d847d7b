using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Modules.Push;

namespace Hushery.DeviceServices;

/// <summary>The device's push clients. They register with a token of their own making, and show what waits at the local services.</summary>
internal sealed class PushStandIn(ServiceLink services) : IPushNotificationHelper
{
    private const string TokenKey = "device.push.token", RegisteredKey = "device.push.registered", ShownKey = "device.push.shown";

    private (string GameId, string Account)? facts;
    private bool hasAskedInbox;

    public IPushClient FCM => new Client(this, "8");

    public IPushClient GeTui => new Client(this, "7");

    public void SendRegisterDeviceInfoToPlatform(string gameId, string accountId, string udid, string uiid) => facts = (gameId, accountId);

    private static string Token()
    {
        if (KeyValueStore.GetProtected(TokenKey) == "")
            KeyValueStore.SetProtected(TokenKey, Guid.NewGuid().ToString("N"));
        return KeyValueStore.GetProtected(TokenKey);
    }

    private static void Show(JToken message)
    {
        var id = (int)message["id"]!;
        SystemSheet.Show(new SheetPage("Test notification", (string)message["title"]!)
        {
            Text = (string)message["text"]!,
            MainAction = new("Open", _ =>
            {
                PushTasks.AddOpened($"{id}");
                NoteShown();
                if ((string?)message["link"] is { Length: > 0 } link)
                    AppLink.Open(link);
            }),
            CancelLabel = "Dismiss",
            Cancelled = NoteShown,
        });

        void NoteShown() => KeyValueStore.SetInt(ShownKey, id);
    }

    private void Start(string type)
    {
        if (!services.IsAvailable)
            return;
        RegisterIfChanged(type);
        if (hasAskedInbox)
            return;
        hasAskedInbox = true;
        services.Get("/device/push/inbox", [("after", $"{KeyValueStore.GetInt(ShownKey)}")], answer =>
        {
            if (answer.ReadJson()?["messages"]?.First is { } message)
                Show(message);
        });
    }

    private void RegisterIfChanged(string type)
    {
        if (facts is not var (gameId, account))
            return;
        var token = Token();
        var registered = $"{gameId} {account} {token}";
        if (registered == KeyValueStore.GetProtected(RegisteredKey))
            return;
        PushTasks.SetRegistration(type, gameId, account, token);
        KeyValueStore.SetProtected(RegisteredKey, registered);
    }

    private sealed class Client(PushStandIn push, string type) : IPushClient
    {
        public void Initialize() => push.Start(type);

        public void SDKValueChanged(string key, string value)
        {
            if (key == "gameId" && push.facts is { } known)
                push.facts = known with { GameId = value };
        }

        public void OnForciblyRegisterForNextTime() => KeyValueStore.Delete(RegisteredKey);

        // It holds nothing that would have to be given back.
        public void Uninitialize()
        {
        }
    }
}
