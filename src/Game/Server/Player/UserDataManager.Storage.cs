/*
 * Keeps the settings of sound and reading, the saved logins, a version number, cover checksums and
 * counts of watched advertisements in KeyValueStore. Init calls ReadInfoByPlayPre, and
 * SaveInfoByPlayPre writes the same values back in the same order. SaveLoginInfo and
 * GetLoginInfoByLocal form another such pair and share StoredToken with GameHttpNet. Several
 * values are packed into one text by separator and position, so writer and reader must change
 * together. SaveLoginInfo, LogOutDelLocalInfo and clearLocalBookCoverInfo flush at once; the other
 * writers here don't.
 */
using System.Globalization;
using Hushery.Engine;

/// <summary>The small values that survive a restart.</summary>
public partial class UserDataManager
{
    private const string BaseInfo = "HusheryBaseInfo", BookInfo = "HusheryBookInfo", SavedLogins = "HusheryThirdLoginInfo", VersionId = "HusheryVersionId";

    private readonly string mCoverFlag = "HusheryCoverPaths";

    public HwUserInfo? hwLoginInfo;
    public int Version;

    /// <summary>
    /// The property's name is the storage key, so renaming it loses the stored value.
    /// </summary>
    public int AlertFormClosTip
    {
        get => KeyValueStore.GetInt(nameof(AlertFormClosTip));
        set => KeyValueStore.SetInt(nameof(AlertFormClosTip), value);
    }

    public int CatPosReplace
    {
        get => KeyValueStore.GetInt(nameof(CatPosReplace));
        set => KeyValueStore.SetInt(nameof(CatPosReplace), value);
    }

    /// <summary>Reads the settings of sound and reading. What isn't stored stays as it is.</summary>
    public void ReadInfoByPlayPre()
    {
        m_userData ??= new();
        var stored = KeyValueStore.GetText(BaseInfo);
        if (stored.Length == 0)
            return;

        // "1_0_2.5" gives music 1, tones 0 and speed 2.5; a shorter text leaves the later settings
        // alone.
        var parts = stored.Split('_');
        UserData.BgMusicIsOn = Number(parts[0]);
        if (parts.Length > 1)
            UserData.TonesIsOn = Number(parts[1]);
        if (parts.Length > 2)
            UserData.AutoSpeed = float.Parse(parts[2], CultureInfo.InvariantCulture);
    }

    public void SaveInfoByPlayPre()
    {
        // The culture must match the reader's: a speed written as "2,5" would be read back as 25.
        if (m_userData is { } user)
            KeyValueStore.SetText(BaseInfo, string.Create(CultureInfo.InvariantCulture, $"{user.BgMusicIsOn}_{user.TonesIsOn}_{user.AutoSpeed:G7}"));
    }

    public void SaveUserDataToLocal() => SaveInfoByPlayPre();

    /// <summary>
    /// Empties only the store. UserData keeps its values, and the next SaveInfoByPlayPre writes
    /// them again.
    /// </summary>
    public void ClearCache()
    {
        KeyValueStore.SetText(BaseInfo, "");
        KeyValueStore.SetText(BookInfo, "");
    }

    public void SaveLoginInfo()
    {
        if (LoginInfo is not { } logins)
            return;
        KeyValueStore.SetProtected(SavedLogins, SavedLogin.Write(logins, GameHttpNet.Instance.StoredToken, hwLoginInfo));
        KeyValueStore.Flush();
    }

    public void GetLoginInfoByLocal()
    {
        var logins = LoginInfo ??= new();
        var stored = KeyValueStore.GetProtected(SavedLogins);
        if (stored.Length == 0)
            return;

        // The parts in order: Facebook login, Google login, channel, token, hwLoginInfo.
        var parts = stored.Split('^');
        var channel = 0;
        // Checked before anything is taken over, so a damaged text changes no login. With fewer
        // than three parts the channel is 0.
        if (parts.Length > 2 && !int.TryParse(parts[2], CultureInfo.InvariantCulture, out channel))
        {
            Log.Warning("The saved login is damaged and counts as none.");
            return;
        }

        if (parts.Length > 4)
            hwLoginInfo = Str2HwUserInfo(parts[4]);

        // The channel decides where the token belongs. One that is kept there already is newer.
        logins.LastLoginChannel = channel;
        if (parts.Length > 3 && GameHttpNet.Instance.StoredToken.Length == 0)
            GameHttpNet.Instance.StoredToken = SavedLogin.Unescape(parts[3]);

        logins.FaceBookLoginInfo = Str2LoginDadta(parts[0]);
        if (parts.Length > 1)
            logins.GoogleLoginInfo = Str2LoginDadta(parts[1]);
    }

    /// <summary>
    /// LoginInfo and the token stay in memory, so a later SaveLoginInfo would store them again.
    /// </summary>
    public void LogOutDelLocalInfo()
    {
        KeyValueStore.SetText(SavedLogins, "");
        KeyValueStore.Flush();
    }

    /// <summary>Null for a text with fewer than five fields.</summary>
    public LoginDataInfo? Str2LoginDadta(string text) => SavedLogin.Fields(text) is not [var id, var token, var email, var name, var picture, ..]
        ? null
        : new() { UserId = id, Token = token, Email = email, UserName = name, UserImageUrl = picture };

    /// <inheritdoc cref="Str2LoginDadta"/>
    public HwUserInfo? Str2HwUserInfo(string text) => SavedLogin.Fields(text) is not [var id, var level, var name, var sign, var time, ..]
        ? null
        : new() { playerId = id, playerLevel = Number(level), displayName = name, gameAuthSign = sign, ts = time };

    public void SaveVersion() => KeyValueStore.SetText(VersionId, Version.ToString(CultureInfo.InvariantCulture));

    public void GetVersion() => Version = KeyValueStore.GetText(VersionId) is { Length: > 0 } stored ? Number(stored) : 0;

    /// <summary>Checksums of the covers' bundles by their paths; null when the stored text is damaged.</summary>
    public Dictionary<string, uint>? GetLoadedCoverImage() =>
        JsonHelper.JsonToObject<Dictionary<string, uint>>(KeyValueStore.GetText(mCoverFlag, "{}"));

    /// <summary>Remembers the bundle that a cover came in.</summary>
    public void AddCoverImage(CAsset asset)
    {
        if (asset.bundle?.abConfigItem is not { } bundle)
            return;

        // A damaged text yields null; the map then starts anew with just this cover.
        var covers = GetLoadedCoverImage() ?? [];
        covers[bundle.abFilePath] = bundle.crc;
        KeyValueStore.SetText(mCoverFlag, JsonHelper.ObjectToJson(covers));
    }

    public void clearLocalBookCoverInfo()
    {
        KeyValueStore.Delete(mCoverFlag);
        KeyValueStore.Flush();
    }

    /// <summary>How many advertisements were watched for a piece of clothing.</summary>
    public int GetSeeVideoNumOfClothes(int bookId, int clothId) => KeyValueStore.GetInt(ClothesKey(bookId, clothId));

    public void SetSeeVideoNumOfClothes(int bookId, int clothId, int count) => KeyValueStore.SetInt(ClothesKey(bookId, clothId), count);

    /// <summary>
    /// Book 2 and clothes 5 give 2 * 32768 + 5 = 65541. Clothes ids must stay within 0 to 32767, or
    /// they run into the book's bits and two pairs can share a key.
    /// </summary>
    private static string ClothesKey(int bookId, int clothId) =>
        $"{GameHttpNet.Instance.UUID}_SeeVideoNumOfClothes_{((bookId << 15) | clothId).ToString(CultureInfo.InvariantCulture)}";

    /// <summary>
    /// Throws on empty text, which is why GetVersion and ConvertStr2Int turn that into 0
    /// themselves.
    /// </summary>
    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
