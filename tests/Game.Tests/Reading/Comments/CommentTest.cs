using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Reading.Comments;

/// <summary>The running game on its first screen, with chance that repeats itself.</summary>
public abstract class CommentTest : IDisposable
{
    protected CommentTest()
    {
        Client.SeesTheEnd();
        Rng.Source = new(7);
    }

    private protected RunningClient Client { get; } = new();

    public void Dispose()
    {
        try
        {
            Client.LoggedNoError();
        }
        finally
        {
            Client.Dispose();
            GC.SuppressFinalize(this);
        }
    }

    protected static string TextOf(string path) => RunningClient.Find(path).Get<Label>()!.Text;

    /// <summary>At the true frame rate.</summary>
    protected void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Client.Step(1 / 60f);
    }
}
