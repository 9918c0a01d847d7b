namespace Hushery.LocalServices;

/// <summary>How far one player has come in one book.</summary>
internal sealed class Progress
{
    public int Player { get; init; }

    public int Book { get; init; }

    /// <summary>How many chapters he has finished.</summary>
    public int Finished { get; set; }

    /// <summary>The highest chapter that he ever opened: up to here all is paid.</summary>
    public int Opened { get; set; }

    /// <summary>A line of the chapter after the finished ones, as it was saved. See <see cref="Chapter.PlaceFor"/>.</summary>
    public int Place { get; set; }

    /// <summary>The last step as "dialogue version/chapter/line/option"; empty when there is none to repeat.</summary>
    public string LastStep { get; set; } = "";

    /// <summary>Diamonds paid by the last step.</summary>
    public int LastPrice { get; set; }

    /// <summary>Diamonds won by the last step.</summary>
    public int LastReward { get; set; }

    public bool LastEndedChapter { get; set; }

    public bool HasStepped { get; set; }

    /// <summary>Tells one reset from another in the ledger.</summary>
    public int Resets { get; set; }

    /// <summary>Unix seconds.</summary>
    public long KeyPassEnd { get; set; }

    public bool IsFavourite { get; set; }

    public bool IsSubscribed { get; set; }

    /// <summary>The chapter to show for the book: the next one, or the last one released.</summary>
    public int CurrentChapter(Book book) => Math.Min(Finished + 1, book.Released);

    /// <summary>Puts the player at the first line of a chapter, which the book may not have yet.</summary>
    public void MoveTo(Book book, int chapter)
    {
        Finished = chapter - 1;
        Place = book.FindChapter(chapter)?.FirstLine ?? 0;
    }
}
