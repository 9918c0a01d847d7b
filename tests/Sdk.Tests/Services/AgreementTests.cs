using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Agreements;

namespace Hushery.Sdk.Tests.Services;

public sealed class AgreementTests : IDisposable
{
    private const string StatusCall = "/ums/policy/has_agreed", ListCall = "/ums/policy/policies";

    private readonly Player player = new();

    public AgreementTests() => player.Start();

    private TrelvanAgreementSigning Module => player.Sdk.GetPreparedAgreementSigning();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ASigningPutsTheNextQuestionOffForADay()
    {
        Assert.Equal("0 NotNeedRequest", Status("kindly").Text);
        Assert.Equal("320105-202 Signed", Status().Text);
        player.Services.Area<PolicyArea>().Publish(2);
        player.Clock.Advance(86400);
        Assert.Equal("0 ShouldRenewButPostponed", Status().Text);
        player.Clock.Advance(1);
        Assert.Equal("0 ShouldRenew", Status().Text);
        Assert.Equal(["1.1", "1.1"], player.Services.Requests.Where(x => x.Path == StatusCall).Select(x => x.Header("Trelvan-Ver")));
    }

    [Theory]
    [InlineData("""{"error":{"code":201}}""", "320104-201 NoConfiguration")]
    [InlineData("""{"error":{"code":0},"data":{"policies":null,"displayLabels":null}}""", "0 ShouldRenew")]
    [InlineData("""{"error":{"code":0},"data":{"policies":[null,{"id":1,"title":null,"type":1,"typeLabel":"T","url":""}],"displayLabels":null}}""", "0 ShouldRenew")]
    [InlineData("""{"error":{"code":0},"data":{"policies":[]}}""", "320103-5001 ")]
    [InlineData("""{"error":{"code":0},"data":{"policies":[{"id":1}],"displayLabels":null}}""", "320103-5001 ")]
    public void AMemberOfAReplyMayBeNullButNotMissing(string reply, string heard)
    {
        player.Services.Prepare(StatusCall, PreparedReply.Status(200, reply));
        Assert.Equal(heard, Status().Text);
    }

    [Theory]
    [InlineData(StatusCall)]
    [InlineData("/ums/policy/agree")]
    public void ALateAnswerIsStoredUnderTheAccountThatAsked(string path)
    {
        var (first, released, isAnswered) = (player.Session!.GetTrelvanId(), new TaskCompletionSource(), false);
        player.Services.Prepare(path, PreparedReply.HeldUntil(released.Task));
        if (path == StatusCall) Module.Signing().InformAsap((_, _) => isAnswered = true);
        else Module.Sign(FileOf([]), _ => isAnswered = true);
        Assert.True(player.LogInWith(player.Services.Publisher.TokenFor(Providers.Facebook, "Ada")).IsNone());
        released.SetResult();
        player.Until(() => isAnswered);

        Assert.NotEqual(0, new LocalStorage().ReadLong($"trelvan.sdk.agreement.last.signing.timestamp._{Player.GameId}_{first}"));
        Assert.Equal("320105-202 Signed", Status().Text);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void OnlyAGoodFirstListIsKept(bool doesFirstFail, int requests)
    {
        if (doesFirstFail) player.Services.Prepare(ListCall, PreparedReply.Code(7));
        var counts = new List<int?>();
        for (var i = 1; i <= 3; i++)
        {
            Module.RequestAssignedAgreements((_, assigned) => counts.Add(assigned?.Agreements.Count));
            player.Until(() => counts.Count == i);
        }
        Assert.Equal([doesFirstFail ? null : 2, 2, 2], counts);
        Assert.Equal(requests, player.Services.Requests.Count(x => x.Path == ListCall));
    }

    [Fact]
    public void AFailedSigningPutsNothingOff()
    {
        player.Services.Area<PolicyArea>().Publish(2);
        string? code = null;
        Module.Sign(FileOf([new() { ID = 1, InnerVersion = 3 }]), error => code = error.GetCode());
        player.Until(() => code != null);
        Assert.Equal("320204", code);
        Assert.Equal(2, Status().File!.GetAgreements()!.Count);
    }

    [Fact]
    public void NamedTypesGoFirst()
    {
        var status = new TrelvanAgreementSigningStatus();
        status.SetAgreementSigningFile(FileOf([.. new[] { 3, 2, 1, 2 }.Select((type, id) => new TrelvanAgreement { ID = id, Type = type })]));
        Assert.Equal([2, 1, 3, 0], status.PrepareFileToBeSigned([1, 2])!.GetAgreements()!.Select(x => x.ID));
    }

    private static TrelvanAgreementSigningFile FileOf(List<TrelvanAgreement> agreements)
    {
        var file = new TrelvanAgreementSigningFile();
        file.SetAgreements(agreements);
        return file;
    }

    private (string Text, TrelvanAgreementSigningFile? File) Status(string inform = "asap")
    {
        (string, TrelvanAgreementSigningFile?)? heard = null;
        Module.Signing().InformIfMatch(inform, (error, status) => heard = ($"{error} {status?.Value}", status?.PrepareFileToBeSigned(null)));
        player.Until(() => heard != null);
        return heard!.Value;
    }
}
