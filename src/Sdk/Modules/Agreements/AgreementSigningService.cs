/*
 * Sends the four policy requests and answers through the caller's delegate. Each method pairs a
 * path with a ServiceResultListener, which gets that request's error codes and, where a result is
 * expected, a reader from AgreementReplies. RequestStatus alone reinterprets errors, because the
 * service reports some signing states as refusals.
 */
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Agreements;

/// <summary>The publisher's policy service.</summary>
internal sealed class AgreementSigningService : SimpleServiceClient
{
    private const string Path = "/ums/policy/", NothingConfigured = "201", AlreadySigned = "202";

    /// <summary>
    /// Each request has its own range, so a code names the call that failed: 320203 belongs to
    /// Sign, 320303 to the settings list.
    /// </summary>
    private static readonly ServiceErrorCodes
        StatusCodes = new("320101", "320102", "320103", "320104"),
        SignCodes = new("320201", "320202", "320203", "320204"),
        SettingCodes = new("320301", "320302", "320303", "320304"),
        SignedCodes = new("320401", "320402", "320403", "320404");

    /// <summary>
    /// APIVersion is called during construction, so it must not depend on state set up later; it
    /// returns a constant.
    /// </summary>
    public AgreementSigningService(TrelvanConfiguration configuration) : base(configuration, isUseAPIGateway: true) =>
        AddHTTPInterceptor(new APIVersionInterceptor(APIVersion()));

    public void RequestStatus(string accessKey, TrelvanStatusRequestDelegate answer) =>
        Get(Path + "has_agreed", new() { ["access_token"] = accessKey }, DeviceHeaders,
            new ServiceResultListener<TrelvanAgreementSigningStatus>(StatusCodes, AgreementReplies.Status, (error, status) =>
            {
                // The service's own code counts only for a refusal. Any other outcome gives null,
                // matches no case and passes on unchanged.
                switch (error.GetCode() == StatusCodes.Refused ? error.GetBaseErrorCode() : null)
                {
                    case NothingConfigured:
                        // Only the status is replaced; the caller still receives the refusal as
                        // the error beside it.
                        status = new() { Value = TrelvanAgreementSigningStatusValue.NoConfiguration };
                        break;
                    case AlreadySigned:
                        status = new() { Value = TrelvanAgreementSigningStatusValue.Signed };
                        // The general refusal becomes 320105, which lies outside StatusCodes, so
                        // callers can tell "already signed" apart. Situation and underlying
                        // exception are carried over.
                        error = TrelvanError.Error("320105", error.GetSituation()).SetUnderlyingError(error.GetUnderlyingException());
                        break;
                }
                answer(error, status);
            }));

    public void RequestAssignedAgreementsForSetting(TrelvanAssignedAgreementsRequestDelegate answer) =>
        Get(Path + "policies", null, DeviceHeaders,
            new ServiceResultListener<TrelvanAssignedAgreements>(SettingCodes, AgreementReplies.Assigned, answer.Invoke));

    /// <summary>
    /// A listener carries one result, so file and alert travel as a tuple and are split for the
    /// delegate.
    /// </summary>
    public void RequestAssignedAgreementsForSigned(TrelvanAssignedAgreementsRequestForTerminationDelegate answer) =>
        Get(Path + "popup_in_setting_page", null, DeviceHeaders,
            new ServiceResultListener<(TrelvanAgreementSigningFile File, TrelvanAgreementTerminationAlert Alert)>(
                SignedCodes, AgreementReplies.Signed, (error, signed) => answer(error, signed.File, signed.Alert)));

    /// <summary>
    /// The agreements travel as JSON text in one request parameter. No reader is passed, so the
    /// answer reports only the error.
    /// </summary>
    public void Sign(string accessKey, List<TrelvanAgreement> agreements, TrelvanSigningDelegate answer) =>
        Get(Path + "agree", new() { ["access_token"] = accessKey, ["policies"] = ListToJSONArray(agreements) }, DeviceHeaders,
            new ServiceResultListener(SignCodes, answer.Invoke));

    protected override string BaseURL() => "";

    protected override string APIVersion() => "1.1";

    /// <summary>
    /// Compact JSON without line breaks; an empty list gives "[]".
    /// </summary>
    private static string ListToJSONArray(List<TrelvanAgreement> agreements) => new JArray(agreements.Select(x => x.ToJObject())).ToSimpleString();
}
