/*
 * Checks the state that MyBooksDisINSTANCE keeps between screens: the weights from the new
 * player's answers, the book recommended from them, the key countdown, the turn of the start
 * windows and the pool of bubbles. The tests reach it through the shared instance, so the order of
 * calls within a test matters. Several calls change what the next one returns.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Reading.Books;

public class ReadingStateTests : CoreTest
{
    private static MyBooksDisINSTANCE State => MyBooksDisINSTANCE.Instance;

    /// <summary>
    /// Types and weights are paired by position and added up. In the first case type 5 gets 7 + 7 =
    /// 14 and type 3 gets 2 + 2 + 9 = 13. A tie goes to type 2 before 4. Unreadable or missing
    /// parts are skipped, which leaves type 4 with 1 in the last case.
    /// </summary>
    [Theory]
    [InlineData(5, "3,5=2,7", "3,5=2,7", "3=9")]
    [InlineData(2, "2=5", "4=5")]
    [InlineData(0, "0=9", "=1", "4=0")]
    [InlineData(4, "x,4,6,7=9,1,y")]
    public void TheHeaviestTypeIsTheFavourite(int favourite, params string[] answers)
    {
        foreach (var answer in answers.Select(answer => answer.Split('=')))
            State.NoviceGuideInfoChoce(answer[0], answer[1]);
        Assert.Equal(favourite, State.NoviceGuideLove());
    }

    [Fact]
    public void TheFirstBookOfTheFavouriteTypeIsRecommendedWhateverNumbersAreMissing()
    {
        JsonDTManager.Instance.serJsonDataTable = new()
        {
            book = [new() { id = 5, type1 = "6" }, new() { id = 3, type1 = "4" }, new() { id = 2, type1 = "1,4" }],
        };
        State.NoviceGuideInfoChoce("4", "9");
        // Books 3 and 2 both have type 4, and 2 is returned although it comes later in the table,
        // so the lowest id wins.
        Assert.Equal(2, State.NoviceGuideToBooke());
        State.NoviceGuideInfoChoce("6", "1");
        // Recommending clears the weights: type 6 wins with 1, though type 4 had 9 before. With no
        // new answers the next call gives 0.
        Assert.Equal(5, State.NoviceGuideToBooke());
        Assert.Equal(0, State.NoviceGuideToBooke());
    }

    [Fact]
    public void TheCountdownStartsOnceWhenKeysRunLow()
    {
        var starts = new List<int>();
        EventDispatcher.AddMessageListener(EventEnum.CheckIsCanCountDown, _ => starts.Add(UserDataManager.Instance.UserData.KeyNum));
        foreach (var keys in new[] { 2, 1, 0 })
        {
            UserDataManager.Instance.UserData.KeyNum = keys;
            State.ChackOpenCuntDown();
        }

        // It starts when the keys reach 1, and the further fall to 0 does not start it again.
        Assert.Equal([1], starts);
    }

    [Fact]
    public void TheStartWindowsTakeTurnsUntilTheGiftIsBought()
    {
        UserDataManager.Instance.userInfo = new() { data = new() { userinfo = new() { newpackage_status = 1 } } };
        Assert.Equal([1, 2, 1], Turns());
        State.FirstGigtHadBuyF();
        Assert.Equal([2, 3, 2], Turns());

        // The number is read after the call that moves the turn on. Any type but 3 would show up
        // as 0.
        static int[] Turns() => [.. Enumerable.Range(0, 3).Select(_ => State.GameOpenUItype() == 3 ? State.GameOpenUItypeNum : 0)];
    }

    [Fact]
    public void ThePoolReusesBubblesButNoDestroyedOnes()
    {
        _ = new GivenAssets { [UIFormName.BarrageItem] = Templates.Load("<Object/>", "Bubble") };
        var (first, second) = (State.GetPrefb()!, State.GetPrefb()!);
        State.SetPool(first);
        State.SetPool(second);
        // The second bubble is given back twice but may be handed out once. The first is destroyed
        // while in the pool and must be passed over, so the next request makes a new one.
        State.SetPool(second);
        first.DestroyNow();

        Assert.Same(second, State.GetPrefb());
        var third = State.GetPrefb();
        Assert.NotSame(second, third);
        Assert.Equal([second, third!], State.GetNowUseGame());
    }
}
