using Hushery.Engine;

/// <summary>The panel with a book's details.</summary>
public class BookDisplayGridChild : Component
{
    /// <summary>The chapter shown has been read to its end.</summary>
    public bool mIsComplete;

    public void UpdateShow() { }

    /// <summary>Shows the book's running pass.</summary>
    public void DayPass2(int bookId) { }

    public void UpdateCountdown2() { }
}
