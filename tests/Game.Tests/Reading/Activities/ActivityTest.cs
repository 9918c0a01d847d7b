/*
 * Gives widget tests a client of their own and a column to build in. Make loads a template into
 * the column, Tap calls a picture's click handler directly, and Hear collects the messages that
 * follow.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Server;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Reading.Activities;

/// <summary>The widgets of the daily rewards on their real templates, with a server that answers what it is told to.</summary>
public abstract class ActivityTest : IDisposable
{
    /// <summary>
    /// These are new totals and not amounts to add: after this reply Balances is (7, 81), even if
    /// it comes twice.
    /// </summary>
    protected static readonly PreparedReply Paid = PreparedReply.Status(200, """{"code":200,"msg":"","data":{"bkey":7,"diamond":81,"ticket":0}}""");

    private protected GameClient Client { get; } = new();

    protected SceneObject Column { get; } = SceneObject.WithRect("Column");

    protected static (int Keys, int Diamonds) Balances => (UserDataManager.Instance.UserData.KeyNum, UserDataManager.Instance.UserData.DiamondNum);

    public void Dispose()
    {
        Client.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Make<T>(string template) where T : Component =>
        ResourceManager.Instance.Load("UI/Resident/UI/Activities/" + template, Column.Transform, true)!.Get<T>()!;

    protected static void Tap(Image image) => image.SceneObject.Get<IEventRelay>()!.OnClick!(null!);

    /// <summary>
    /// The list keeps growing after the return, so call this before the action that sends the
    /// message.
    /// </summary>
    protected static List<object?> Hear(string message)
    {
        List<object?> heard = [];
        EventDispatcher.AddMessageListener(message, notification => heard.Add(notification?.Data));
        return heard;
    }
}
