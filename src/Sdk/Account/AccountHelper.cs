using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.Account.Helper;

/// <summary>What the account panels share: names of login types, bindings, and the order of the channels.</summary>
public static partial class AccountHelper
{
    /// <summary>What a credential means for a player who wants to switch accounts.</summary>
    public enum SwitchOperationType { DifTrelvanID, SameAsCurrent, DifLoginType, Unknow }

    public static string LoginTypeName(TrelvanI18N i18n, TrelvanLoginType loginType) => loginType switch
    {
        TrelvanLoginType.Guest => i18n.GetString("Account_Device"),
        TrelvanLoginType.GooglePlus => i18n.GetString("Account_Google"),
        TrelvanLoginType.GameCenter => i18n.GetString("Account_GameCenter"),
        TrelvanLoginType.Facebook => i18n.GetString("Account_Facebook"),
        TrelvanLoginType.TrelvanAccount => i18n.GetString("Account_TrelvanAccount"),
        TrelvanLoginType.Apple => i18n.GetString("Account_AppleId"),
        TrelvanLoginType.Wechat => "微信",
        _ => Enum.IsDefined(loginType) ? loginType.ToString() : "UNKNOW",
    };

    public static string LoginLabel(TrelvanI18N i18n, TrelvanLoginType loginType) => LoginTypeName(i18n, loginType);

    public static string BindLabel(TrelvanI18N i18n, TrelvanLoginType loginType) => LoginTypeName(i18n, loginType);

    public static string BindLabel(string? loginTypeName) => loginTypeName ?? "";

    /// <summary>The binding of a type; of two the last counts.</summary>
    public static TrelvanUserBindingProfile? GetBindMessage(IReadOnlyList<TrelvanUserBindingProfile>? bindings, TrelvanLoginType loginType) =>
        bindings?.LastOrDefault(x => x.GetTypeValue() == loginType);

    public static bool IsBind(IReadOnlyList<TrelvanUserBindingProfile>? bindings, TrelvanLoginType loginType) =>
        GetBindMessage(bindings, loginType) != null;

    public static string BindNickName(TrelvanI18N i18n, IReadOnlyList<TrelvanUserBindingProfile>? bindings, TrelvanLoginType loginType) =>
        GetBindMessage(bindings, loginType)?.GetDisplayName() is { Length: > 0 } name ? name : i18n.GetString("Account_Has_Bind");

    /// <summary>Whether the account can be reached when this device is lost: through any channel but the guest's.</summary>
    public static bool IsSafe(IReadOnlyList<TrelvanLoginType>? supportedLoginTypes, TrelvanUserProfile userProfile) =>
        supportedLoginTypes?.Any(x => x != TrelvanLoginType.Guest && IsBind(userProfile.GetBindingProfiles(), x)) == true;

    public static bool isGuestBindCurrentDevice(TrelvanUserProfile? userProfile) =>
        UDIDManager.SharedInstance().GetUDID() is { } udid
        && userProfile?.GetBindingProfiles()?.Any(x => x.GetTypeValue() == TrelvanLoginType.Guest && x.GetKey() == udid) == true;

    /// <param name="TrelvanID">The account that the credential belongs to.</param>
    public static SwitchOperationType CheckCandidateResult(string? TrelvanID, TrelvanLoginType type, TrelvanUserProfile userProfile)
    {
        if (TrelvanID != userProfile.GetTrelvanId()) return SwitchOperationType.DifTrelvanID;
        if (type != userProfile.GetLoginType()) return SwitchOperationType.DifLoginType;
        return TrelvanSession.currentSession?.IsSessionExpired() == false ? SwitchOperationType.SameAsCurrent : SwitchOperationType.Unknow;
    }

    /// <summary>The publisher's account first, the guest last, the others between them as given.</summary>
    public static List<TrelvanLoginType> LoginListOrder(IReadOnlyList<TrelvanLoginType> supportedLoginTypes) =>
    [
        .. supportedLoginTypes.Where(x => x == TrelvanLoginType.TrelvanAccount).Take(1),
        .. supportedLoginTypes.Where(x => x is not (TrelvanLoginType.TrelvanAccount or TrelvanLoginType.Guest)),
        .. supportedLoginTypes.Where(x => x == TrelvanLoginType.Guest).Take(1),
    ];
}
