using System.Reflection;

/// <summary>What goes when another player logs in: everything that isn't named here.</summary>
public partial class UserDataManager
{
    private static readonly HashSet<string> LastingFields =
    [
        // The device and the app
        nameof(timer), nameof(path), nameof(appconfinfo), nameof(Version), nameof(versionInfo), nameof(gameVersionInfo), nameof(auditStatusInfo),
        nameof(userIpAddressInfo), nameof(UserCountry), nameof(FBHadInit), nameof(TopHight),
        // The catalogue
        nameof(ResVersion), nameof(DataTableVersion), nameof(bookItemsInfo), nameof(bookVersionsAwaitedUntil),
        // The new login
        nameof(Trelvanid), nameof(Accesskey), nameof(InviteCode), nameof(hwLoginInfo),
        // A question that is open is answered for the new player.
        nameof(Totals),
    ];

    /// <summary>Puts every other field back to its first value, so that none that is added later can be inherited.</summary>
    internal void ForgetPlayer()
    {
        var (old, logins, fresh) = (UserData, LoginInfo, new UserDataManager());
        foreach (var field in typeof(UserDataManager).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            if (!LastingFields.Contains(field.Name))
                field.SetValue(this, field.GetValue(fresh));
        }

        LoginInfo = logins;
        m_userData = new()
        {
            BgMusicIsOn = old.BgMusicIsOn, TonesIsOn = old.TonesIsOn, AutoSpeed = old.AutoSpeed, JPushId = old.JPushId,
            UserID = old.UserID, IdToken = old.IdToken, UserName = old.UserName,
        };
    }
}
