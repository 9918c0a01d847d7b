/*
 * Passes the invitation service's JSON answers to listeners and picks the invitation code out of
 * the restored link. OnStart registers the component's own handlers, which hands over the launch
 * link and requests an id. The answers come back later through _RestoreCallBack and
 * _MobIdCallback, which parse them and call the listeners. Listeners and the code are static, so
 * they outlive a component; OnWake sees to it that a newer component replaces the older one.
 */
using System.Collections.Specialized;
using System.Text.RegularExpressions;
using Hushery.Engine;
using Newtonsoft.Json.Linq;

/// <summary>Keeps the invitation code of the link that opened the app, until the scripts hand it to a login.</summary>
[ScriptVisible]
public partial class InvitationLinkClient : Component
{
    /// <summary>The last code that came with a link.</summary>
    public static string InviteCode = "";

    /// <summary>The service's id for the launch scene.</summary>
    public string? mobId;

    private static InvitationLinkClient? current;
    /// <summary>
    /// Set by the first setRestoreSceneListener call, with or without a Platform, so Platform has
    /// to be assigned before that call for the launch link to be handed over.
    /// </summary>
    private static bool isLaunchLinkHandedOver;
    /// <summary>
    /// Each handler waits for one answer and is then dropped, unlike restoreListeners, which stay
    /// for later links.
    /// </summary>
    private static Action<string?, string?>? idListeners;
    private static Action<LinkScene>? restoreListeners;

    static InvitationLinkClient() => ProcessState.Register(() =>
        (InviteCode, current, isLaunchLinkHandedOver, idListeners, restoreListeners, Platform) = ("", null, false, null, null, null));

    /// <summary>Without one no link is restored, and no request is answered.</summary>
    public static IInvitationService? Platform { get; set; }

    public static void setRestoreSceneListener(Action<LinkScene> handler)
    {
        if (!isLaunchLinkHandedOver)
            Platform?.RestoreLaunchLink();
        isLaunchLinkHandedOver = true;
        restoreListeners += handler;
    }

    /// <param name="handler">Gets the id or the error; the other is null.</param>
    public static void getMobId(LinkScene scene, Action<string?, string?> handler)
    {
        // Added before the request, so that a prompt answer finds it. One answer serves all
        // handlers that wait.
        idListeners += handler;
        Platform?.RequestId(scene);
    }

    /// <summary>Names are in lower case; values stay encoded.</summary>
    public static void ParseUrl(string url, out string baseUrl, out NameValueCollection pairs)
    {
        // "page?Code=A%20B&x=1" gives the base "page" and the pairs code = "A%20B" and x = "1". A
        // name without a value, as in "a=&b=2", is left out, and the values of a repeated name are
        // joined with commas.
        ArgumentNullException.ThrowIfNull(url);
        var parts = url.Split('?', 2);
        (baseUrl, pairs) = (parts[0], []);
        foreach (Match pair in QueryPair().Matches(parts.ElementAtOrDefault(1) ?? ""))
            pairs.Add(pair.Groups[2].Value.ToLowerInvariant(), pair.Groups[3].Value);
    }

    public void mobIdHandler(string? id, string? error)
    {
        mobId = id;
        Log.Info($"mobId: {id}, error: {error}");
    }

    public void OnRestoreScene(LinkScene scene)
    {
        // A missing code, a nested table or a text with control characters leaves the earlier
        // InviteCode in place.
        if (scene.Parameters?.GetValueOrDefault("invite_code") is string code && !code.Any(char.IsControl))
        {
            InviteCode = code;
            Log.Info("The link has the invitation code " + code);
        }
        else
        {
            Log.Info("The link has no invitation code.");
        }
    }

    public void _MobIdCallback(string json)
    {
        if (JsonHelper.JsonToObject<JToken>(json) is not JObject answer)
            return;
        // Taken off before the calls, so a handler that asks for an id again is kept for the next
        // answer. An id wins over an error message; with neither, the handlers are dropped without
        // a call.
        var listeners = idListeners;
        idListeners = null;
        if (answer["mobid"] is { } id)
            listeners?.Invoke(id.ToString(), null);
        else if (answer["errorMsg"] is { } error)
            listeners?.Invoke(null, error.ToString());
    }

    public void _RestoreCallBack(string json)
    {
        // An answer without "path" is ignored; "params" that are not an object count as none.
        if (JsonHelper.JsonToObject<JToken>(json) is JObject answer && answer["path"] is { } path)
            restoreListeners?.Invoke(new(path.ToString(), answer["params"] is JObject parameters ? ToTable(parameters) : null));
    }

    protected override void OnWake()
    {
        // The older object goes first, so that only one receives the service's messages.
        if (current.Exists())
            current.SceneObject.Destroy();
        current = this;
        SceneObject.Keep();
    }

    protected override void OnStart()
    {
        setRestoreSceneListener(OnRestoreScene);
        getMobId(new("LaunchScene", new Dictionary<string, object> { ["TestKey"] = "TailTest" }), mobIdHandler);
    }

    /// <summary>
    /// The list is static and would otherwise go on calling a destroyed component.
    /// </summary>
    protected override void OnDestroy() => restoreListeners -= OnRestoreScene;

    /// <summary>
    /// Nested objects become tables and everything else becomes text: {"a":1,"b":{"c":2}} gives a =
    /// "1" and b = a table with c = "2".
    /// </summary>
    private static Dictionary<string, object> ToTable(JObject members) =>
        members.Properties().ToDictionary(member => member.Name, object (member) => member.Value is JObject inner ? ToTable(inner) : member.Value.ToString());

    [GeneratedRegex(@"(^|&)?(\w+)=([^&]+)(&|$)?")]
    private static partial Regex QueryPair();
}
