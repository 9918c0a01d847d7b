/*
 * Turns the entries of a card's "present_list" into promotions, whose free points TrelvanGameItem
 * adds up in its text form.
 */
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Free points that come with a product for a while.</summary>
public sealed class TrelvanGameItemPromotion
{
    public int FreePoints { get; set; }

    public TrelvanEasternStandardTime? EndAt { get; set; }

    /// <summary>In percent.</summary>
    public int AccountsFor { get; set; }

    public string? LocalizedMemo { get; set; }

    /// <summary>
    /// "point", "end_time" (in seconds) and "percent" must be present, as the casts raise on a
    /// missing one; a missing "memo" gives null.
    /// </summary>
    public static List<TrelvanGameItemPromotion> CreateGameItemPromotion(JArray entries) =>
    [
        .. entries.Select(entry => new TrelvanGameItemPromotion
        {
            FreePoints = (int)entry["point"]!,
            EndAt = TrelvanEasternStandardTime.InitWithTimestampOfSecond((long)entry["end_time"]!),
            AccountsFor = (int)entry["percent"]!,
            LocalizedMemo = (string?)entry["memo"],
        }),
    ];
}
