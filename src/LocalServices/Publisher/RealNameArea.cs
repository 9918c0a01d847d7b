namespace Hushery.LocalServices;

/// <summary>Tells whether an account's owner has proved who he is. There is no way to do so here: only a test or a scenario verifies.</summary>
public sealed class RealNameArea : ServiceArea
{
    /// <summary>The made-up person behind every verified account.</summary>
    public const string Name = "Tess Testperson", IdCard = "TEST-CARD-0000-0001";

    private const int Unauthorized = -1, Authorized = 1, KeptSeconds = 3600, UnknownToken = 910;

    internal RealNameArea(ServiceContext services)
        : base(services)
    {
    }

    internal override string Tables => "CREATE TABLE IF NOT EXISTS verified_age (level INTEGER NOT NULL);";

    /// <summary>Counts every account as verified, also those to come.</summary>
    /// <param name="ageBand">1 to 3 for a minor, 0 for an adult.</param>
    public void VerifyAll(int ageBand) => Store.Use(() => Db.Execute("DELETE FROM verified_age; INSERT INTO verified_age VALUES (@ageBand);", new { ageBand }));

    internal override void Register(Routes routes) => routes.Signed("GET", "/ums/verify/client/get_state", State);

    private object State(ServiceCall call)
    {
        if (Area<AccountArea>().WebHolder(call.Text("sso_token"))?.Id != call.Text("trelvanid"))
            throw new Refusal(UnknownToken);

        var cache = new { duration = KeptSeconds, expires_at = Now + KeptSeconds };
        var extra = new { today_is_legal_holiday = 0 };
        return Db.ExecuteScalar<int?>("SELECT level FROM verified_age") is { } level
            ? new { state = Authorized, is_adult = level == 0 ? 1 : 0, juveniles_level = level, name = Name, idcard = IdCard, cache, extra }
            : new { state = Unauthorized, name = "", idcard = "", cache, extra };
    }
}
