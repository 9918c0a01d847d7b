/*
 * Tracks which version of the two policies is published and which each account has signed, and
 * serves the texts as web pages. Publish adds a version for both at once. Status compares it with
 * the account's signings and describes the policies still due; the client then sends these back to
 * Agree, which stores them. Versions are read from the tables at each request, so a new one takes
 * effect without a restart.
 */
using Newtonsoft.Json;

namespace Hushery.LocalServices;

/// <summary>The terms of service and the privacy policy, and the version that each account has signed.</summary>
public sealed class PolicyArea : ServiceArea
{
    /// <summary>
    /// Thrown by Status as its normal outcome when nothing is due, so the client sees a code
    /// instead of an empty list.
    /// </summary>
    private const int AlreadySigned = 202;

    // Every account begins with it signed.
    private const int FirstVersion = 1;

    /// <summary>
    /// The ids are stored in policy_signings and form the page paths, so changing one detaches the
    /// signings made under it.
    /// </summary>
    private static readonly Policy[] Policies =
    [
        new(1, "Terms of service",
            """
            <p>Hushery lends you stories to read for your own pleasure. Please don't copy or sell them.</p>
            <p>Be kind in comments. Keys, diamonds and clovers have no value outside the app.</p>
            """),
        new(2, "Privacy policy",
            """
            <p>These services keep your account, your place in each book, your purchases and what you write.</p>
            <p>All of it stays on this machine, in Hushery's data folder. Delete that folder, and it is gone.</p>
            """),
    ];

    internal PolicyArea(ServiceContext services)
        : base(services)
    {
    }

    internal override string Tables =>
        """
        CREATE TABLE IF NOT EXISTS policy_versions (version INTEGER PRIMARY KEY);
        CREATE TABLE IF NOT EXISTS policy_signings (
            account TEXT NOT NULL REFERENCES accounts, policy INTEGER NOT NULL, version INTEGER NOT NULL, PRIMARY KEY (account, policy, version));
        """;

    /// <summary>
    /// The highest number wins, whatever the order of publishing: after 5 and then 3 this stays 5.
    /// An empty table gives a null maximum, hence version 1.
    /// </summary>
    private int Published => Db.ExecuteScalar<int?>("SELECT max(version) FROM policy_versions") ?? FirstVersion;

    /// <summary>A new version of both policies.</summary>
    public void Publish(int version) => Store.Use(() => Db.Execute("INSERT OR IGNORE INTO policy_versions VALUES (@version)", new { version }));

    /// <summary>The latest version in which the account has signed both.</summary>
    public int SignedVersion(string account) => Store.Use(() => Policies.Min(policy => SignedVersion(account, policy)));

    internal override void Register(Routes routes)
    {
        const string path = "/ums/policy/";

        routes.Signed("GET", path + "has_agreed", Status);
        routes.Signed("GET", path + "agree", Agree);
        routes.Signed("GET", path + "policies", _ => Describe(Policies));
        routes.Signed("GET", path + "popup_in_setting_page", _ => new
        {
            popupPolicies = Describe(Policies),
            displayLabels = new
            {
                popupTitle = "Your agreements",
                popupMessage = "You have agreed to these. You can read them again, or withdraw.",
                labelOfAgreeButton = "I agree",
                labelOfDisAgreeButton = "Withdraw",
                popupConfirmDisagreeMessage = "Without your agreement you can't go on reading. Do you want to withdraw it?",
                labelOfAgreeButtonInConfirmation = "Keep it",
                labelOfDisagreeButtonInConfirmation = "Withdraw",
            },
        });
        // The page text is put together at each request, so its version line follows Publish,
        // while the routes themselves are fixed here.
        foreach (var policy in Policies)
            routes.Plain("GET", policy.Path, _ => WebPage.Of(policy.Name, $"<p>Version {Published}</p>{policy.Text}"));
    }

    /// <summary>
    /// Both a JSON null and malformed JSON become a refusal that names the field. Single elements
    /// may still be null; Agree checks those.
    /// </summary>
    private static Signing[] ReadSignings(string text)
    {
        try
        {
            return ServiceJson.Read<Signing[]>(text) ?? throw Refusal.BadField("policies");
        }
        catch (JsonException)
        {
            throw Refusal.BadField("policies");
        }
    }

    /// <summary>
    /// Signings are kept per version, and the highest counts. The public overload takes the lower
    /// of the two policies: terms signed at 3 and privacy at 2 give 2.
    /// </summary>
    private int SignedVersion(string account, Policy policy) =>
        Db.ExecuteScalar<int?>("SELECT max(version) FROM policy_signings WHERE account = @account AND policy = @Id", new { account, policy.Id })
        ?? FirstVersion;

    private object Status(ServiceCall call)
    {
        var account = Area<AccountArea>().Caller(call);
        // With version 3 published, terms signed at 3 and privacy at 2, only the privacy policy is
        // due. An account without signings counts as having signed version 1, so nothing is due
        // until a higher version is published.
        var due = Array.FindAll(Policies, policy => SignedVersion(account.Id, policy) < Published);
        return due.Length == 0 ? throw new Refusal(AlreadySigned) : new
        {
            policies = Describe(due),
            displayLabels = new
            {
                popupTitle = "Our terms have changed",
                popupMessage = "Please read what is new, and agree to go on reading.",
                labelOfAgreeButton = "I agree",
            },
        };
    }

    /// <summary>
    /// Signs what the client names, which may be one policy or both. An empty array signs nothing
    /// and still succeeds.
    /// </summary>
    private object? Agree(ServiceCall call)
    {
        var account = Area<AccountArea>().Caller(call).Id;
        foreach (var signing in ReadSignings(call.Text("policies")))
        {
            // The null test must come first, as the others read the element. The version has to
            // lie between 1 and the published one: with 3 published, 4 is refused, so nobody can
            // sign ahead, while an older version is accepted.
            if (signing == null || !Array.Exists(Policies, policy => policy.Id == signing.Id) || signing.InnerVersion < FirstVersion || signing.InnerVersion > Published)
                throw Refusal.BadField("policies");
            // Signing the same version twice leaves the first row as it is, so a repeated request
            // does no harm.
            Db.Execute("INSERT OR IGNORE INTO policy_signings VALUES (@account, @Id, @InnerVersion)", new { account, signing.Id, signing.InnerVersion });
        }
        return null;
    }

    /// <summary>
    /// Both version fields come from Published: at 3 they read "3.0" and 3. The client sends the
    /// second one back as InnerVersion when it agrees.
    /// </summary>
    private object[] Describe(Policy[] policies) =>
    [
        .. policies.Select(policy => new
        {
            id = policy.Id,
            title = policy.Name,
            type = policy.Id,
            typeLabel = policy.Name,
            url = Services.Address + policy.Path,
            showInSettingPage = 1,
            version = $"{Published}.0",
            innerVersion = Published,
        }),
    ];

    private sealed record Policy(int Id, string Name, string Text)
    {
        /// <summary>
        /// Register and Describe both use this path, so the address given to clients matches the
        /// page's route.
        /// </summary>
        public string Path => $"/policy/{Id}";
    }

    private sealed record Signing(int Id, int InnerVersion);
}
