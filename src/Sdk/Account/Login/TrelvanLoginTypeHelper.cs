namespace Trelvan.SDK.Modules.Account;

/// <summary>The names under which services and storage know the login types. Letter case counts.</summary>
public static class TrelvanLoginTypeHelper
{
    private static readonly string[] Names =
    [
        "none", "guest", "googleplus", "applegamecenter", "facebook", "wechat", "amazon", "vk", "twitter", "line", "instagram",
        "trelvanaccount", "apple", "virtual",
    ];

    public static string GetLoginTypeName(TrelvanLoginType type) => Names.ElementAtOrDefault((int)type) ?? Names[0];

    public static TrelvanLoginType GetLoginType(string? name) => (TrelvanLoginType)Math.Max(0, Array.IndexOf(Names, name));
}
