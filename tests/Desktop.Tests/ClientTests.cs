/*
 * Starts the real client twice on one data folder and checks that the second run goes on where the
 * first left off. Single pixels tell which screen is up, while the line reached and the option
 * taken are read from the client's database. The folder outlives both windows and goes only in
 * Dispose.
 */
namespace Hushery.Desktop.Tests;

public sealed class ClientTests : IDisposable
{
    private const int MainButton = 0xC8385A, SideButton = 0x4A3A78;

    /// <summary>
    /// As wide as the resized window. It ends above the points clicked to read on and to choose, at
    /// y 550 and 540.
    /// </summary>
    private static readonly Area chat = new(0, 55, 375, 505);

    private readonly string home = Directory.CreateTempSubdirectory("hushery-client-").FullName;

    [WindowFact]
    public void ANewPlayerReadsToAChoiceTakesAnOptionAndLaterGoesOnFromThere()
    {
        int line;
        Picture left;
        using (var window = new ClientWindow(home))
        {
            OpenFirstBook(window);
            // The client's TMPDIR is this same folder, so a temporary folder of that name would
            // show up here.
            Assert.Empty(Directory.GetDirectories(home, "hushery-*"));
            Assert.Equal(1, window.Line);
            // Ends in one of two ways, at the options or at a lost click. The assertion after it
            // tells which.
            while (!ShowsOptions(window.WaitForRest(chat)) && TakesClick(window, 15, 550))
            {
            }
            Assert.True(ShowsOptions(window.Read()), $"A click on line {window.Line} is lost.");
            Assert.True(TakesClick(window, 188, 540));
            Assert.Equal(1, window.OptionTaken);
            left = window.WaitForRest(chat, seconds: 3);
            // Read only after the chat has rested, so that line and picture belong together.
            line = window.Line;
            Leave(window);
        }

        using (var window = new ClientWindow(home))
        {
            OpenFirstBook(window);
            window.WaitFor("the chat as it was left", picture => !chat.Differs(left, picture, tolerance: 8));
            Assert.Equal(line, window.Line);
            Leave(window);
        }
    }

    public void Dispose() => Directory.Delete(home, recursive: true);

    private static void OpenFirstBook(ClientWindow window)
    {
        window.WaitFor("the library", picture => picture[235, 499] == MainButton);
        window.Click(235, 499);
        window.WaitFor("the book", picture => picture[100, 583] == MainButton);
        window.Click(100, 583);
        window.WaitFor("the chapter", picture => picture[20, 637] == SideButton);
    }

    private static bool ShowsOptions(Picture picture) => picture[50, 580] == SideButton;

    /// <summary>Whether a click on the chat at rest leads on, and then by one line.</summary>
    private static bool TakesClick(ClientWindow window, int x, int y)
    {
        var line = window.Line;
        for (var before = window.Read(); ; before = window.WaitForRest(chat))
        {
            window.Click(x, y);
            if (window.Comes(_ => window.Line != line, TimeSpan.FromSeconds(10)))
            {
                // A click that skips a line fails here instead of counting as taken.
                Assert.Equal(line + 1, window.Line);
                return true;
            }
            // While a line arrives no click counts. If it only seemed to rest, because a busy machine drew nothing, it has changed since.
            if (!chat.Differs(before, window.Read()))
                return false;
        }
    }

    private static void Leave(ClientWindow window)
    {
        window.Strike("Escape");
        Assert.Equal(0, window.AwaitEnd());
        // Read after the program has ended, when it can add nothing more.
        Assert.DoesNotContain(" Exception: ", window.Log);
    }
}
