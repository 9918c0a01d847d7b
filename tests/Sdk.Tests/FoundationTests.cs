/*
 * Checks small building blocks of the SDK that need no player or local services: error codes,
 * settings, escaping, version texts, key order, brand words, time conversion and credentials. Most
 * tests call one method and compare its result with fixed values. Process-wide state is cleared
 * before and after each case.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Account.Helper;
using Trelvan.SDK.Modules.I18N;

namespace Hushery.Sdk.Tests;

public sealed class FoundationTests : IDisposable
{
    /// <summary>
    /// Maps a transport code to the operation's own code. Codes that are not listed get the
    /// fallback passed to Instantiated.
    /// </summary>
    private static readonly Dictionary<string, string> codes = new() { ["3000"] = "110202", ["4000"] = "110202", ["6000"] = "110203" };

    public FoundationTests() => ProcessState.ClearAll();

    public void Dispose() => ProcessState.ClearAll();

    /// <summary>
    /// The result is the operation's code, a hyphen and the old code. 905 and the non-numeric
    /// "none" are not in the table and so get 110201 with situation 10.
    /// </summary>
    [Theory]
    [InlineData("3000", "110202-3000", "32")]
    [InlineData("6000", "110203-6000", "20")]
    [InlineData("905", "110201-905", "10")]
    [InlineData("none", "110201-none", "10")]
    public void ATransportErrorBecomesTheOperationsOwn(string old, string readable, string situation)
    {
        var error = TrelvanError.Instantiated(TrelvanError.Error(old), codes, "110201");
        Assert.Equal((readable, situation), (error.GetReadableUniqueCode(), error.GetSituation()));
    }

    [Fact]
    public void AMissingSettingIsNamed()
    {
        var settings = new SdkSettings();
        Assert.Contains("sdk.secretKeys", Assert.Throws<InvalidOperationException>(settings.EnsureComplete).Message);
        settings.FillFrom("http://127.0.0.1:1", "127.0.0.1:2", _ => "key", metaKey: "");
        settings.EnsureComplete();
        // The placeholder makes the root domain necessary, so settings that were complete a line
        // earlier no longer are.
        settings.DistributionHost = "https://config.{0}";
        Assert.Contains("sdk.rootDomain", Assert.Throws<InvalidOperationException>(settings.EnsureComplete).Message);
    }

    /// <summary>
    /// The columns are EscapeURL without plus, EscapeURL with plus, and EscapeData. Only the first
    /// keeps the colon and only the second writes a space as "+". A real plus is escaped in all
    /// three, and the hex digits are lower case.
    /// </summary>
    [Theory]
    [InlineData("a b", "a%20b", "a+b", "a%20b")]
    [InlineData("x:y", "x:y", "x%3ay", "x%3ay")]
    [InlineData("a+b", "a%2bb", "a%2bb", "a%2bb")]
    [InlineData("ü~", "%c3%bc~", "%c3%bc~", "%c3%bc~")]
    public void ValuesAreEscapedForAddressAndForm(string value, string address, string withPlus, string form) =>
        Assert.Equal((address, withPlus, form),
            (URLEncodeHelper.EscapeURL(value, false), URLEncodeHelper.EscapeURL(value, true), URLEncodeHelper.EscapeData(value)));

    /// <summary>
    /// A suffix after a space is repeated with "with", in brackets for the user agent. A fourth
    /// number moves behind a plus, and a hyphenated suffix stays as it is.
    /// </summary>
    [Theory]
    [InlineData("4.2.1 SU3", "4.2.1+4.2.1 with SU3", "4.2.1+4.2.1 (with SU3)")]
    [InlineData("4.2.1.77", "4.2.1+77", "4.2.1+77")]
    [InlineData("4.3.0-beta1", "4.3.0-beta1", "4.3.0-beta1")]
    public void TheVersionHasThreeForms(string text, string codebase, string userAgent)
    {
        var version = new TrelvanVersion(() => text);
        Assert.Equal((text, codebase, userAgent), (version.GenerateProduct(), version.GenerateCodebase(), version.GenerateUA()));
    }

    [Fact]
    public void KeysThatBeginAlikeKeepTheirPlaces()
    {
        string[] Sort(params string[] keys) => [.. SignedKeyOrder.Sort(keys.Select(x => KeyValuePair.Create(x, ""))).Select(x => x.Key)];
        // A key that begins with the other counts as equal to it, so the two stay in the order
        // given; an ordinary sort would put "a" first. Otherwise capitals come before small
        // letters.
        Assert.Equal(["ab", "a"], Sort("ab", "a"));
        Assert.Equal(["B", "a", "b"], Sort("b", "a", "B"));
        Assert.Equal(["ab", "a", "b"], Sort("b", "ab", "a"));
    }

    /// <summary>
    /// Only whole words go, in any case, along with the character before them, be it a space or a
    /// bracket: "(Trelvan)" leaves ")". "Trelvans" is another word and stays.
    /// </summary>
    [Theory]
    [InlineData("Welcome to Trelvan games", "Welcome to games")]
    [InlineData("Bind your TrelvanID.", "Bind your.")]
    [InlineData("TrelvanAccount login", "login")]
    [InlineData("trelvan and TRELVAN", "and")]
    [InlineData("(Trelvan)", ")")]
    [InlineData("Trelvans", "Trelvans")]
    public void BrandWordsGo(string text, string result) => Assert.Equal(result, TrelvanI18N.ReplaceTrelvan(text));

    /// <summary>
    /// The index chooses the file for an account's secrets. If it changed for an id, secrets
    /// already stored would be looked for in the wrong file.
    /// </summary>
    [Theory]
    [InlineData("100", 3)]
    [InlineData("42", 2)]
    [InlineData("abc", 4)]
    [InlineData("", 0)]
    public void AnAccountsSecretsLieInTheSameFileEverywhere(string id, int file) => Assert.Equal(file, SensitiveInformationObfuscator.IndexOf(id));

    [Fact]
    public void TimeAfter2036IsUnderstood()
    {
        // NTP counts seconds from 1900, and 2208988800 of them lead to 1970, the Unix zero.
        Assert.Equal(0, NTPServerHelper.ToUnixMilliseconds(2208988800, 0));
        // The 32-bit seconds wrap at this moment in 2036, so 0 is read as the start of the next
        // era. The fraction is in units of 1/2^32 s, which makes 2^31 half a second, or 500 ms.
        Assert.Equal(new DateTimeOffset(2036, 2, 7, 6, 28, 16, TimeSpan.Zero).ToUnixTimeMilliseconds() + 500, NTPServerHelper.ToUnixMilliseconds(0, 1u << 31));
    }

    /// <summary>
    /// The filter has a bit for each class of status: 1 for 1xx, 2 for 2xx, 8 for 4xx. 200 is left
    /// out even when 31 sets all the bits, and 600, outside the classes, is reported even with 0.
    /// </summary>
    [Theory]
    [InlineData(100, 1, true)]
    [InlineData(200, 31, false)]
    [InlineData(201, 2, true)]
    [InlineData(404, 8, true)]
    [InlineData(500, 8, false)]
    [InlineData(600, 0, true)]
    public void OnlyTheChosenStatusesAreReported(int status, int filter, bool isReported) =>
        Assert.Equal(isReported, new RemoteApi(0, filter).IsValidResponseCode(status));

    [Fact]
    public void CredentialsHaveTheirPlatformsForm()
    {
        var google = new TrelvanGoogleAccountAuthenticationProfile();
        google.SetToken("a\"b");
        var gameCenter = new TrelvanGameCenterAccountAuthenticationProfile();
        gameCenter.SetToken("bare");
        // Google's token is wrapped in JSON and its quote escaped, Game Center's is passed on
        // bare, and Apple's profile writes unset members as empty strings.
        Assert.Equal("""{"token":"a\"b","token_type":"id_token"}""", google.ToJSON());
        Assert.Equal("bare", gameCenter.ToJSON());
        Assert.Equal("""{"id_token":"t","code":"","name":"","email":"","client_id":""}""", new TrelvanAppleAccountAuthorizationProfile { idToken = "t" }.ToJSON());
    }

    [Fact]
    public void TheGuestIsOfferedLast() => Assert.Equal(
        [TrelvanLoginType.TrelvanAccount, TrelvanLoginType.Facebook, TrelvanLoginType.GooglePlus, TrelvanLoginType.Guest],
        AccountHelper.LoginListOrder([TrelvanLoginType.Guest, TrelvanLoginType.Facebook, TrelvanLoginType.TrelvanAccount, TrelvanLoginType.GooglePlus]));
}
