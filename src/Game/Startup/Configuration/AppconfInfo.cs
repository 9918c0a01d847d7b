/*
 * Holds the start's configuration as it is read from JSON, along with built-in values for what is
 * not there. GameFrameworkImpl.CacheAppConf parses the text into a new object, calls FillGaps on
 * it and then puts it in place of the former one. When a failed load brings no configuration,
 * DefaultInfo fills the object already in use. After either call no section is null, but single
 * texts within a section may be.
 */
using Newtonsoft.Json;

/// <summary>The application configuration: maintenance, versions, login notice and their texts.</summary>
public partial class AppconfInfo
{
    [JsonProperty("Update")] public UpdateInfo? updateInfo;
    [JsonProperty("InformedConsent")] public InformedConsentInfo? informedconsentInfo;
    [JsonProperty("Misc")] public MiscInfo? miscInfo;
    [JsonProperty("LoginBox")] public LoginBoxInfo? loginboxInfo;
    [JsonProperty("Messages")] public MessagesInfo? messagesInfo;
    [JsonProperty("PageLink")] public PageLinkInfo? pagelinkInfo;
    [JsonProperty("LoginServer")] public List<LoginServerInfo>? loginserverInfo;

    public void DefaultInfo()
    {
        // The paths below bring their own slash, so "host/" and "host" both give
        // "host/event/list.php". The marks {0} and {1} stay in the links for a later format call.
        var pages = AppSettings.Current.Defaults.PageHost.TrimEnd('/');
        updateInfo = new UpdateInfo();
        updateInfo.DefaultInfo();
        informedconsentInfo = new InformedConsentInfo { mode = "asap" };
        miscInfo = new MiscInfo();
        loginboxInfo = new LoginBoxInfo();
        loginboxInfo.DefaultInfo();
        messagesInfo = new MessagesInfo();
        messagesInfo.DefaultInfo();
        pagelinkInfo = new PageLinkInfo
        {
            _event = pages + "/event/list.php?game_id={0}&sso_token={1}",
            guide = pages + "/news/game_guild.php?game_id={0}",
        };
        loginserverInfo = [new LoginServerInfo { host = "127.0.0.1", port = "8080" }];
    }

    /// <summary>Takes what is missing, sections and inner records, from the defaults.</summary>
    public void FillGaps()
    {
        // Reads AppSettings.Current, so the settings must be in place before this runs.
        var defaults = new AppconfInfo();
        defaults.DefaultInfo();
        updateInfo ??= defaults.updateInfo!;
        // Needs the line above, which makes sure that there is a section to look into. Only null
        // is replaced: a login section that brings just a version keeps its other fields as they
        // are.
        updateInfo.maintainInfo ??= defaults.updateInfo!.maintainInfo;
        informedconsentInfo ??= defaults.informedconsentInfo;
        miscInfo ??= defaults.miscInfo;
        loginboxInfo ??= defaults.loginboxInfo;
        messagesInfo ??= defaults.messagesInfo!;
        messagesInfo.content ??= defaults.messagesInfo!.content;
        pagelinkInfo ??= defaults.pagelinkInfo;
        // An empty list counts as present and stays empty.
        loginserverInfo ??= defaults.loginserverInfo;
    }

    public class UpdateInfo
    {
        [JsonProperty("isMaintain")] public MaintainInfo? maintainInfo;
        public int maintainItemNum;
        public string? googleUrl;
        public string? appleUrl;

        public void DefaultInfo()
        {
            var defaults = AppSettings.Current.Defaults;
            // The state stays 0, so these dates set no window.
            maintainInfo = new MaintainInfo { startAt = "2019-08-08 05:00", endAt = "2019-08-08 07:35" };
            maintainItemNum = 1;
            googleUrl = defaults.GoogleUrl;
            appleUrl = defaults.AppleUrl;
        }
    }

    /// <summary>Times without seconds, in the server's zone. State 1 means that a window is set.</summary>
    public class MaintainInfo
    {
        public int state;
        public string? startAt;
        public string? endAt;
    }

    public class InformedConsentInfo
    {
        public string? mode;
    }

    public class MiscInfo
    {
        public int rating;
    }

    public class PageLinkInfo
    {
        /// <summary>
        /// The underscore is there because "event" is a C# keyword; the attribute keeps the plain
        /// name in the JSON.
        /// </summary>
        [JsonProperty("event")] public string? _event;
        public string? guide;
    }

    public class LoginServerInfo
    {
        public string? host;
        public string? port;
    }
}
