/*
 * Lets a player collect a weekly series of rewards one after another. There is no table of its
 * own: the reason text given to the wallet with each payment marks the step as claimed, and State
 * and Claim both look for that text. As it contains the week number, a new week finds no step
 * claimed.
 */
namespace Hushery.LocalServices;

/// <summary>The five rewards of the offers screen, claimed in order. The ladder begins anew each Monday.</summary>
internal sealed class LadderArea(ServiceContext services) : ServiceArea(services)
{
    private const int LadderType = 3, Failed = 208;

    // 1970 began on a Thursday.
    private const int DaysSinceMonday = 3;

    private static readonly string[] StepNames = ["one", "two", "three", "four", "five"];

    private Step[] steps = [];

    /// <summary>
    /// Day 3, a Sunday, gives 6 / 7 = 0, and day 4, a Monday, gives 7 / 7 = 1.
    /// </summary>
    private long Week => (Today + DaysSinceMonday) / 7;

    private Wallet Wallet => Area<Wallet>();

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getActiveInfo", (_, player) => State(player.Id));
        routes.Player("POST", "api_adReward", Claim);
    }

    /// <summary>
    /// State names each step from StepNames by index, so a longer list would run past its end.
    /// </summary>
    internal override void Start() =>
        steps = [.. Services.Files.ReadList<Step>(ProductCatalogue.File, "ladder", step => step is { Keys: >= 0, Diamonds: >= 0 }).Take(StepNames.Length)];

    private string Reason(int number) => $"ladder {Week} step {number}";

    /// <summary>
    /// The countdown runs to the next Monday's midnight: in week 0 that is day 7 - 3 = 4.
    /// </summary>
    private object State(int player) => new
    {
        shopadcount = 0,
        activeadcount = steps.Index().ToDictionary(
            step => StepNames[step.Index],
            step => new { is_receive = Wallet.HasSeen(player, Reason(step.Index + 1)) ? 1 : 0, bkey = step.Item.Keys, diamond = step.Item.Diamonds }),
        countdown = ((Week + 1) * 7 - DaysSinceMonday) * TimeSpan.SecondsPerDay - Now,
    };

    private object Claim(ServiceCall call, Player player)
    {
        var number = call.OptionalNumber("reward_type");
        if (call.Number("adtype") != LadderType || number < 1 || number > steps.Length)
            throw new Refusal(Failed, "There is no such reward.");
        // Looking one step back is enough, because that step could only be claimed after its own
        // predecessor.
        if (number > 1 && !Wallet.HasSeen(player.Id, Reason(number - 1)))
            throw new Refusal(Failed, "Claim the earlier rewards first.");
        // Steps count from 1 on the wire and from 0 in the array.
        Wallet.Change(player.Id, new(steps[number - 1].Keys, steps[number - 1].Diamonds), Reason(number));
        return Wallet.Totals(player.Id);
    }

    private sealed record Step(int Keys = 0, int Diamonds = 0);
}
