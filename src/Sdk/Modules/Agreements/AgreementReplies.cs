/*
 * Turns the policy service's JSON into agreement objects. Status, Assigned and Signed each take
 * the reply's "data" member and build on the shared File, Label and Agreements readers. Nothing is
 * caught here, so one unreadable agreement fails the whole reply.
 */
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

/// <summary>Reads the policy service's replies. A member may be null; one that is missing or of the wrong kind raises.</summary>
internal static class AgreementReplies
{
    public static TrelvanAgreementSigningStatus Status(JObject reply)
    {
        var status = new TrelvanAgreementSigningStatus();
        status.SetAgreementSigningFile(File(reply.Member("data"), "policies"));
        // A reply that can be read means there is something to sign. The other status values are
        // set from error codes in AgreementSigningService.RequestStatus.
        status.Value = TrelvanAgreementSigningStatusValue.ShouldRenew;
        return status;
    }

    /// <summary>
    /// The list itself must be an array here: a null "data" fails the cast, unlike a null list in
    /// File.
    /// </summary>
    public static TrelvanAssignedAgreements Assigned(JObject reply) => new() { Agreements = Agreements((JArray)reply.Member("data")) };

    public static (TrelvanAgreementSigningFile, TrelvanAgreementTerminationAlert) Signed(JObject reply)
    {
        var data = reply.Member("data");
        var file = File(data, "popupPolicies");
        // Only this reply carries a refuse label, so File leaves it unset for Status.
        file.LocalizedActionRefuse = Label(data, "labelOfDisAgreeButton");
        return (file, new()
        {
            LocalizedTitle = file.LocalizedTitle,
            LocalizedCaption = Label(data, "popupConfirmDisagreeMessage"),
            LocalizedActionDismiss = Label(data, "labelOfAgreeButtonInConfirmation"),
            LocalizedActionTerminate = Label(data, "labelOfDisagreeButtonInConfirmation"),
        });
    }

    private static TrelvanAgreementSigningFile File(JToken data, string listKey)
    {
        var file = new TrelvanAgreementSigningFile
        {
            LocalizedTitle = Label(data, "popupTitle"),
            LocalizedCaption = Label(data, "popupMessage"),
            LocalizedActionSign = Label(data, "labelOfAgreeButton"),
        };
        var list = data.Member(listKey);
        // A null list becomes an empty one; a missing list still raises in Member.
        file.SetAgreements(list.Type == JTokenType.Null ? [] : Agreements((JArray)list));
        return file;
    }

    /// <summary>
    /// When "displayLabels" is null, every label is null. When it is an object, the key must be
    /// present, though its value may be null.
    /// </summary>
    private static string? Label(JToken data, string key) => data.Member("displayLabels") is JObject labels ? (string?)labels.Member(key) : null;

    private static List<TrelvanAgreement> Agreements(JArray list) => [.. list.Where(x => x.Type != JTokenType.Null).Select(Agreement)];

    /// <summary>
    /// "id" and "type" must hold numbers, as null can't become an int. The last three members are
    /// read without Member and may be missing: the flag is then false, the version null and the
    /// inner version 0.
    /// </summary>
    private static TrelvanAgreement Agreement(JToken item) => new()
    {
        ID = (int)item.Member("id"),
        Title = (string?)item.Member("title"),
        Type = (int)item.Member("type"),
        LocalizedName = (string?)item.Member("typeLabel"),
        URL = (string?)item.Member("url"),
        ShowInSettingPage = (int?)item["showInSettingPage"] == 1,
        Version = (string?)item["version"],
        InnerVersion = (int?)item["innerVersion"] ?? 0,
    };
}
