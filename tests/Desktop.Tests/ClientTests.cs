namespace Hushery.Desktop.Tests;

public sealed class ClientTests : IDisposable
{
    private const int MainButton = 0xC8385A, SideButton = 0x4A3A78;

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
            Assert.Empty(Directory.GetDirectories(home, "hushery-*"));
            Assert.Equal(1, line = window.Line);
            do
            {
                window.Click(188, 550);
                window.WaitFor($"line {line + 1}", _ => window.Line != line);
                Assert.Equal(++line, window.Line);
            }
            while (window.WaitForRest(chat)[50, 580] != SideButton);

            window.Click(188, 540);
            window.WaitFor("the line after the choice", _ => window.Line > line);
            Assert.Equal(1, window.OptionTaken);
            left = window.WaitForRest(chat);
            line = window.Line;
            Leave(window);
        }

        using (var window = new ClientWindow(home))
        {
            OpenFirstBook(window);
            window.WaitFor("the chat as it was left", picture => !chat.Differs(left, picture));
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
        window.WaitForRest(chat);
    }

    private static void Leave(ClientWindow window)
    {
        window.Strike("Escape");
        Assert.Equal(0, window.AwaitEnd());
        Assert.DoesNotContain(" Exception: ", window.Log);
    }
}
