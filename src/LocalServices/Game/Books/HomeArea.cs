/*
 * Answers api_getIndexData with fixed switches, the player's shelf and the broadcasts. Start reads
 * the broadcasts from rewards.json, and later calls take them from memory. The shelf is put
 * together on each call from the progress that ReadingArea keeps and the books that CatalogueArea
 * finds.
 */
namespace Hushery.LocalServices;

/// <summary>What the library asks for when it opens: the switches, the player's own books and the looping broadcasts.</summary>
internal sealed class HomeArea(ServiceContext services) : ServiceArea(services)
{
    private Broadcast[] broadcasts = [];

    internal override void Register(Routes routes) => routes.Player("GET", "api_getIndexData", (_, player) => Index(player));

    internal override void Start() =>
        broadcasts = Services.Files.ReadList<Broadcast>("rewards.json", "broadcasts", each => each is { Text.Length: > 0, Gap: > 0 });

    private object ShelfEntry(Book book, Progress progress)
    {
        // With 10 chapters released and 4 finished this is 5, which is above Finished, so PlaceIn
        // gives the line. With all 10 finished it stays 10, which is not above Finished, and the
        // chapter's last line is sent.
        var number = progress.CurrentChapter(book);
        var chapter = book.FindChapter(number);
        return new
        {
            bookid = book.Id,
            chapterid = number,
            // Who has read all there is stands at its last line.
            dialogid = chapter == null ? 0 : number > progress.Finished ? Area<ReadingArea>().PlaceIn(book, chapter, progress) : chapter.LastLine,
            isfav = progress.IsFavourite ? 1 : 0,
            finish_max_chapter = progress.Finished,
            cost_max_chapter = progress.Opened,
        };
    }

    private object Index(Player player)
    {
        // Progress in a book that the catalogue doesn't have now is passed over, not deleted.
        var shelf =
            from progress in Area<ReadingArea>().Shelf(player.Id)
            let book = Area<CatalogueArea>().FindBook(progress.Book)
            where book != null
            select ShelfEntry(book, progress);
        // The time span of a broadcast moves with the call, from an hour before it to a day after,
        // so each one is current when the reply is made.
        return new
        {
            ad_activity_status = 1,
            ad_finish_chapter_status = 1,
            ad_mall_status = 1,
            novice_survey_switch = 0,
            novice_discount_privilege = new { privilege_switch = 0, discount = 0, countdown = 0 },
            my_book_list = shelf.ToArray(),
            broadcast_list = Array.ConvertAll(broadcasts, broadcast => new
            {
                id = broadcast.Id,
                msg = broadcast.Text,
                begin = Now - TimeSpan.SecondsPerHour,
                end = Now + TimeSpan.SecondsPerDay,
                gap = broadcast.Gap,
                curShowTime = 0,
                type = 0,
                color = "",
            }),
        };
    }

    /// <param name="Gap">Seconds from one showing to the next.</param>
    private sealed record Broadcast(int Id, string? Text, int Gap);
}
