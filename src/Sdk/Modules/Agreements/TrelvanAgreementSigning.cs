using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

public delegate void TrelvanSigningDelegate(TrelvanError error);

public delegate void TrelvanAssignedAgreementsRequestDelegate(TrelvanError error, TrelvanAssignedAgreements? assignedAgreements);

/// <summary>Tells whether the account has to agree to the publisher's policies, lists them and sends the agreement.</summary>
public sealed class TrelvanAgreementSigning : AbstractBaseModule
{
    private readonly AccountDefaultCompactProxy account = new();
    private readonly Dictionary<string, TrelvanAssignedAgreements?> assigned = [];
    private readonly AgreementSigningService service;
    private TrelvanAgreementSigningController? signing;
    private TrelvanAgreementTerminationController? termination;

    public TrelvanAgreementSigning(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content) =>
        service = new AgreementSigningService(this.configuration);

    /// <summary>When this game asks for consent: "asap" or "kindly".</summary>
    public string? InformType { get; set; }

    public TrelvanAgreementSigningController Signing() => signing ??= new(InformType, configuration, service, account);

    public TrelvanAgreementTerminationController Termination() => termination ??= new(service);

    /// <summary>Without a file or its list nothing is sent, and nobody is answered.</summary>
    public void Sign(TrelvanAgreementSigningFile? file, TrelvanSigningDelegate? signingDelegate)
    {
        if (file?.GetAgreements() is not { } agreements) return;
        var lastSigning = new LastSigning(configuration.GameId, account.GetTrelvanId());
        service.Sign(account.GetAccessKey(), agreements, error =>
        {
            if (error.IsNone()) lastSigning.SetToNow();
            signingDelegate?.Invoke(error);
        });
    }

    /// <summary>Only the first answer is kept: after a failed one, every call asks the server.</summary>
    public void RequestAssignedAgreements(TrelvanAssignedAgreementsRequestDelegate? answer)
    {
        var gameId = configuration.GameId;
        if (assigned.GetValueOrDefault(gameId) is { Agreements.Count: > 0 } kept)
        {
            GameCall.Run(() => answer?.Invoke(TrelvanError.NoneError(), kept));
            return;
        }
        service.RequestAssignedAgreementsForSetting((error, agreements) =>
        {
            assigned.TryAdd(gameId, agreements);
            answer?.Invoke(error, agreements);
        });
    }

    public override void Destroy()
    {
    }
}
