/*
 * Gives the reading tests their common ground: the ids of the sample book, views of client and
 * server, and the usual ways into a chapter. The properties look again at every read, so they need
 * a started client and follow it through a restart. Some methods tap as a player would, while
 * others set the server's record or call Lua to skip the way there.
 */
using Hushery.Game.Tests.Content.Roads;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Reading.Roads;

/// <summary>A player with the first of the sample books.</summary>
public abstract class ChapterRoad : RoadTest
{
    protected const int Book = 1, Picture = 101, Sound = 102;

    protected static int Player => int.Parse(UserDataManager.Instance.UserData.UserID!);

    protected static JDT_Book Row => JsonDTManager.Instance.GetJDTBookDetailInfo(Book)!;

    /// <summary>
    /// Null while no detail is open, so tests can wait for it; two at once would throw.
    /// </summary>
    protected static BookDisplayGridChild? Detail => RunningClient.Shown<BookDisplayGridChild>().SingleOrDefault();

    protected static UI.UIBubbleList Bubbles => RunningClient.Shown<UI.UIBubbleList>().Single();

    protected static int[] ListedLines => [.. Bubbles.Items.Select(entry => entry.bookCfg!.dialogID)];

    /// <summary>
    /// Comes from the server, so it shows what was saved and not what the client believes.
    /// </summary>
    protected (int Finished, int Line) SavedPlace => Client.Services.Area<ReadingArea>().PlaceOf(Player, Book);

    /// <summary>Keys and diamonds, which client and server must agree on.</summary>
    protected (int Keys, int Diamonds) Balances
    {
        get
        {
            var (shown, kept) = (UserDataManager.Instance.UserData, Client.Services.Game.Balances(Player));
            Assert.Equal((kept.Keys, kept.Diamonds), (shown.KeyNum, shown.DiamondNum));
            return (kept.Keys, kept.Diamonds);
        }
    }

    protected void StartIn(string scenario) => StartToTheEnd(Scenario.Find(scenario));

    /// <summary>
    /// Changes the server's record alone. A client that has its list already must ask again to see
    /// it.
    /// </summary>
    protected void Finish(int chapters) => Client.Services.Area<ReadingArea>().SetFinished(Player, Book, chapters);

    /// <summary>
    /// Doesn't wait for a line, so a test can watch the loading or its failure.
    /// </summary>
    protected void BeginLoading(int chapter) => Client.Lua($"require('reading.reader').Open({Book}, {chapter}, 0)");

    /// <summary>The player's way from the library into the book.</summary>
    protected void PlayFromTheLibrary()
    {
        OpenDetail();
        Client.Tap(Detail!.PlayButton.SceneObject);
        Client.SeesALine();
    }

    protected void OpenDetail()
    {
        Client.Run(1);
        Client.TapText(Row.bookname);
        Client.Until(() => Detail != null);
        Client.Run(0.5f);
    }

    /// <summary>In the detail, which offers the player's props first.</summary>
    protected void PlayForKeys()
    {
        // A prop in use would pay in place of the keys, so it taps on until none is.
        while (UserDataManager.Instance.is_use_prop)
            Client.Tap("propObj/btnKeyProp");
        Client.Tap(Detail!.PlayButton.SceneObject);
    }
}
