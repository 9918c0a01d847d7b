using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Push;

namespace Hushery.DeviceServices;

/// <summary>Writes the files in which a push client leaves its requests for the SDK.</summary>
internal static class PushTasks
{
    /// <summary>Takes the place of an unsent one: that would be sent last, and win.</summary>
    public static void SetRegistration(string type, string gameId, string account, string token)
    {
        // Named before the old one goes. If that is on its way, its answer must not delete the new one.
        var path = NextPath();
        foreach (var (_, unsent) in TrelvanPushTask.GetMessageTasks())
            if (IsRegistration(unsent))
                Files.Delete(unsent);

        Write(path, TrelvanPushTask.Register, new RegisterInfo
        {
            PushMessgeType = type,
            TrelvanID = account,
            GameId = gameId,
            RegId = token,
            Timezone = $"{DeviceInfoHelper.GetTimeZoneOffset()}",
            Country = LocaleHelper.GetCountry(),
            Language = Device.Language.ToString(),
            Model = DeviceInfoHelper.GetModel(),
            Manufacturer = DeviceInfoHelper.GetManufacturer(),
            OSVersion = DeviceInfoHelper.GetOsVersion(),
        });
    }

    public static void AddOpened(string message) => Write(NextPath(), TrelvanPushTask.SetOpen, new { message_id = message, message_state = "1" });

    private static string NextPath() =>
        Path.Join(TrelvanPushTask.Folder, $"{Math.Max(Time.UnixMilliseconds, TrelvanPushTask.GetMessageTasks().FirstOrDefault().Number + 1)}");

    private static void Write(string path, string function, object data) =>
        Files.WriteText(path, JObject.FromObject(new { function, data }, new JsonSerializer()).ToString(Formatting.None));

    private static bool IsRegistration(string path)
    {
        try
        {
            return JObject.Parse(Files.ReadText(path))["function"]?.ToString() == TrelvanPushTask.Register;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
