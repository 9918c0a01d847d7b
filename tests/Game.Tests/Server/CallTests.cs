/*
 * Pins down the request that each tested method of the network class builds: verb, path,
 * parameters with their order and escaping, timeout, number of tries and whether a waiting display
 * is asked for. The constructor puts recorders in place of the two senders, so nothing goes out
 * and no reply comes back. Check then makes one call, compares the one recorded request with the
 * expected text and empties the record for the next. Most arguments are distinct numbers or
 * letters, so a swapped pair shows in the text.
 */
using System.Text;
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Server;

/// <summary>What each call sends, one line a call.</summary>
public sealed class CallTests : CoreTest
{
    private const string Host = "http://game";

    private readonly List<(string Sent, HttpObject Request)> requests = [];

    public CallTests()
    {
        AppSettings.Current = new() { Game = new() { Host = Host, ChatHost = Host + "/chat", ProofWord = "proof" } };
        GameHttpNet.Instance.UUID = "device";
        // The ampersand and the blank would break a query if sent as they are, so they show
        // whether the value is escaped.
        UserDataManager.Instance.UserData.JPushId = "a&b c";
        UserDataManager.Instance.InviteCode = "friend";
        foreach (var (sender, method) in new[] { (nameof(UniHttp.DoWebPost), "POST"), (nameof(UniHttp.DoWebGet), "GET") })
        {
            // Both senders share one recorder, and the captured method tells them apart. Returning
            // null ends the call there, so callbacks can be null in the tests below.
            MethodReplacement.Replace(typeof(UniHttp).GetMethod(sender)!, (_, arguments) =>
            {
                var request = (HttpObject)arguments[0]!;
                // A body is decoded and unescaped to keep the expected texts readable, whereas a
                // query stays as it was built. Unescaping leaves a plus alone, so a blank in a
                // form shows as "id+1" but in a query as "%20". A POST without parameters ends in
                // a blank, because the separator is added even when the body is null.
                var form = method == "GET" ? "" : " " + Uri.UnescapeDataString(Encoding.ASCII.GetString(request.paramData ?? []));
                requests.Add((request.url.Replace(Host + "/", method + " ") + form, request));
                return null;
            }, this);
        }
    }

    [Fact]
    public void Session()
    {
        Check(net => net.GetVersion((_, _) => { }), "GET api_getVersion?type=1&version=1.5.7");
        Check(net => net.GetMoveCode(null), "GET api_getMoveCode");
        Check(net => net.SetUserHeartBeat(null), "POST api_setUserHeartBeat ");
        Check(net => net.GetUserInfo(null), "GET api_getUserInfo?jpushid=a%26b%20c&system_type=2");
        // Mail, name, face and platform are passed but not sent. The invite code isn't an
        // argument: it comes from the user data that the constructor filled.
        Check(net => net.LoginByThirdParty(1, "mail", "name", "face", "id 1", "key", "android", null, 1, EnumReLogin.None),
            "POST api_login system_type=1&trelvanid=id+1&access_token=key&is_switch=1&invite_code=friend", 10);
        // The parameter is itself a JSON text, in which the level 5 becomes a string.
        Check(net => net.CheckLoginInfo(1, "p", 5, "s", "t", null),
            """POST api_checkLoginInfo type=1&parameter={"playerId":"p","playerLevel":"5","playerSSign":"s","ts":"t"}""");
        Check(net => net.TouristLogin(null), "POST api_touristLogin phoneimei=device");
        Check(net => net.Logout(null), "POST api_logout ");
        Check(net => net.SaveFirstActionLog(12, null), "POST api_saveFirstActionLog action_id=12");
        Check(net => net.GetFirstActionLog(null), "GET api_getFirstActionLog");
        // An error report runs in the background: it asks for no waiting display and has a shorter
        // timeout than the usual 20. Its remark is fixed text.
        Check(net => net.SetClientError("u", "{}", null), "POST api_uploadErrorLog api=u&content={}&remark=备注", 15, isWaitShown: false);
        Check(net => net.SetUserLanguage("EN", 3, null), "POST api_setUserInfo value=EN&change_type=3");
        // The address is an argument but isn't part of the request.
        Check(net => net.GetPlayerIpAdressInfo("10.0.0.1", null), "GET api_getIpInfo");
        Check(net => net.GetGameFunState(null), "GET api_getdisjunctor?platform=1");
        Check(net => net.GetUserSocketInfo(null), "POST chat/api_getusersocker ");
        // The invite code was "friend" at the start and has been emptied by the calls above, so a
        // further login would have none to send. The constructor sets it anew before each test.
        Assert.Empty(UserDataManager.Instance.InviteCode);
    }

    [Fact]
    public void Books()
    {
        Check(net => net.GetSelfBookInfo(null), "GET api_getIndexData?is_newer=0");
        Check(net => net.GetBookVersion(null), "GET api_getAllBook");
        Check(net => net.GetAllBook2(null), "GET api_getAllBook2");
        Check(net => net.GetBookChapterInfo(1, 2, null), "GET api_getbookchapter?bookid=1&chapterid=2");
        Check(net => net.GetBookDetailInfo(1, null), "GET api_getBookInfo?bookid=1");
        Check(net => net.ResetBook(1, null), "POST api_resetBook bookid=1");
        // With null for the last argument the request still carries is_use_prop, as 0.
        Check(net => net.ResetChapter(1, 2, null, null), "POST api_resetChapter bookid=1&chapterid=2&is_use_prop=0");
        Check(net => net.GetCostChapterList(1, null), "POST api_getuserchaptercost bookid=1");
        Check(net => net.ClearUserRecord(null), "POST api_userlogDel ");
        // The number is written with seven significant digits, so 12345678 becomes 1.234568E+07.
        // The plus has to be escaped, since a query may read a bare one as a blank.
        Check(net => net.GetRecommendABook(12345678f, null), "GET api_getNewUserRecommendBook?logintime=1.234568E%2B07");
        Check(net => net.BookCollectionSettings(1, 2, null), "POST api_userBookFav bookid=1&isfav=2");
        Check(net => net.Userbookrate(1, 2, 3, null), "POST api_userbookrate type=1&dialogid=2&option=3");
        // This shares its path with the language call, and here the change type 3 is filled in by
        // the method itself.
        Check(net => net.SetUserRating(5, null), "POST api_setUserInfo value=5&change_type=3");
        Check(net => net.GetbooksUpdatedWeekly(null), "GET api_booksUpdatedWeekly");
        Check(net => net.SetSubscribe(1, null), "POST api_setSubscribe bookid=1");
        // A version of -1 is left out of the query, while 0 is a real value and is sent. After the
        // callback the arguments are the versions of book, chapter, role model, model price,
        // clothes price and skin, in that order. This call and the next send three different ones
        // from the other, apart from the two given here, so that together they cover all six.
        Check(net => net.GetBookVersionInfo(7, 3, null, -1, 2, -1, -1, 0, -1),
            "GET api_getBookVersion?book_id=7&chapter_id=3&chapter_version=2&clothes_price_version=0");
        Check(net => net.GetBookVersionInfo(7, 3, null, 1, -1, 3, 4, -1, 6),
            "GET api_getBookVersion?book_id=7&chapter_id=3&book_version=1&role_model_version=3&model_price_version=4&skin_version=6");
        Check(net => net.GetVersionBookDetailInfo(1, null), "GET api_getVersionBookDetailInfo?book_id=1");
        Check(net => net.GetVersionChapterInfo(1, 2, null), "GET api_getVersionChapterInfo?book_id=1&chapter_id=2");
        Check(net => net.GetVersionChapterList(1, 2, null), "GET api_getVersionChapterList?book_id=1&chapter_id=2");
        Check(net => net.GetVersionDialogList(1, 2, null), "GET api_getVersionDialogList?book_id=1&chapter_id=2");
        Check(net => net.GetVersionSkinList(1, null), "GET api_getVersionSkinList?book_id=1");
        Check(net => net.GetVersionClothesPriceList(1, null), "GET api_getVersionClothesPriceList?book_id=1");
        Check(net => net.GetVersionRoleModelList(1, null), "GET api_getVersionRoleModelList?book_id=1");
        Check(net => net.GetVersionModelPriceList(1, null), "GET api_getVersionModelPriceList?book_id=1");
        Check(net => net.GetBookNotUser(1, null), "GET api_getBookNotUser?type=1");
        Check(net => net.GetWriterIndex(null), "GET api_writerIndex");
        Check(net => net.GetWriterHotBookList(1, null), "GET api_getWriterHotBookList?page=1");
        Check(net => net.GetWriterNewBookList(1, null), "GET api_getWriterNewBookList?page=1");
        // The tag is escaped, and an empty title is still sent as a parameter without a value.
        Check(net => net.GetWriterBookList(1, "love & war", "", null), "GET api_getWriterBookList?page=1&tag=love%20%26%20war&title=");
    }

    [Fact]
    public void Community()
    {
        Check(net => net.GetBookBarrageCountList(1, 2, null), "GET api_getBookBarrageCountList?book_id=1&chapter_id=2");
        // Ids of different lengths make it plain which number went where. The sort type isn't an
        // argument and goes out as 0.
        Check(net => net.GetBookBarrageInfoList(12, 3405, 2, null), "GET api_getBookBarrageList?book_id=12&dialog_id=3405&page=2&sort_type=0");
        Check(net => net.CreateBookBarrage(1, 2, "a", null), "POST api_createBookBarrage book_id=1&content=a&dialog_id=2");
        Check(net => net.ChapterComments(1, 2, "a", null), "POST api_bookleavemsg bookid=1&chapterid=2&content=a");
        Check(net => net.ChapterCommentSanswering(1, "a", null), "POST api_bookmsgreply discussid=1&content=a");
        Check(net => net.ViewChapterMessages(1, 2, 3, null), "POST api_getbookleavemsg bookid=1&chapterid=2&page=3");
        Check(net => net.ChapterCommenBack(1, 2, null), "POST api_getbookreply discussid=1&page=2");
        Check(net => net.DiscussComment(1, 2, null), "POST api_bookdiscussbest discussid=1&discusstype=2");
        Check(net => net.DiscussCommentback(1, 2, null), "POST api_bookreplybest replyid=1&discusstype=2");
        Check(net => net.Getcomment(1, 2, 3, 4, null), "POST api_getcomment com_type=1&com_value=2&com_extend=3&page=4");
        // The caller passes no praise value, and the request says 1.
        Check(net => net.Setcommentpraise(2, 3, 4, null), "POST api_setcommentpraise com_type=2&com_reply=3&com_value=4&praise=1");
        // The arguments don't follow the order of the form: the first is the reply and the second
        // the type. Both are integers, so the compiler wouldn't notice a swap.
        Check(net => net.Setcomment(1, 2, 3, "a", 4, null), "POST api_setcomment com_type=2&com_reply=1&com_value=3&com_extend=4&content=a");
        Check(net => net.Getcommentreplay(1, 2, null), "POST api_getcommentreplay commentid=1&page=2");
        Check(net => net.Setcommentreport(1, 2, 3, null), "POST api_setcommentreport com_type=1&com_reply=2&com_value=3");
        Check(net => net.GetGameEmojiMsgList(1, 2, null), "GET api_getBookPhiz?bookid=1&dialogid=2");
        Check(net => net.SendEmojiMsgItem(1, 2, 3, null), "POST api_addBookPhiz bookid=1&dialogid=2&option=3");
    }

    [Fact]
    public void Shop()
    {
        Check(net => net.GetShopList(null), "GET api_getProductList");
        Check(net => net.GetMallAwardStatus(null), "GET api_getNewMallAwardStatus");
        Check(net => net.ReceiveMallAward(null), "POST api_receiveNewMallAward ");
        Check(net => net.Getrecommandmall(1, null), "GET api_getRecommendProductList?product_type=1");
        // The second argument isn't sent.
        Check(net => net.Getuserpackage(1, 2, null), "GET api_getPackageList?paytype=1");
        // The one call in these tests with a timeout of 10000, and it asks for no waiting display.
        Check(net => net.Getuserpaymallid(null), "GET api_getOwnProductIDS", 10000, isWaitShown: false);
        Check(net => net.Buybookgiftbag(1, null), "POST api_buybookgiftbag giftid=1");
        Check(net => net.Getvipcard(null), "POST api_getvipcard ");
        Check(net => net.Getvipcardreceive(null), "POST api_getvipcardreceive ");
        // The product number repeats the mall id, the payment name is fixed, and the "a" isn't
        // sent.
        Check(net => net.GetOrderFormInfo(1, "a", "b", 2, null), "POST api_createOrder mallid=1&payment_name=google&refresh_token=b&source=2&productNo=1");
        // The letters show how the strings are spread over the form: b and c, the order id and
        // token, come after d to h. The secret word is taken from the settings, and a null test
        // token goes out empty.
        Check(net => net.GetOrderToSubmitForAndroid("a", "b", "c", "d", "e", "f", "g", "h", null, null),
            "POST api_finishOrder recharge_no=a&productid=d&packagename=e&payment_type=1&datasignature=f&purchasetime=g&purchaseState=h"
            + "&google_orderid=b&order_token=c&secretword=proof&test_token=");
        // Unlike the Android call, this one takes no package name but fills in its own. The
        // signature is the second argument here and the sixth there, and payment_type tells the
        // two apart.
        Check(net => net.GetOrderToSubmitForIos("a", "b", "c", "d", 1, null),
            "POST api_finishOrder recharge_no=a&productid=c&packagename=com.trelvan.android.inkmothnevraldhushery&payment_type=2"
            + "&datasignature=b&ios_orderid=d&is_sandbox=1&secretword=proof");
        // The 3 isn't sent.
        Check(net => net.UserOrderCancel("a", "b", 3, null), "POST api_cancelOrder recharge_no=a&remark=b");
        Check(net => net.Recoverorder("a", "b", null), "POST api_recoverOrder order_id=a&datasignature=b&is_sandbox=0");
        Check(net => net.SubmitChargeOrder("a", null), "POST api_checkPayInfo recharge_no=a");
        Check(net => net.DevFinishOrder("a", "b", "c", null), "POST api_devFinishOrder sn=a&product_id=b&trelvanid=c");

        // This method neither sends a request nor calls back while it runs. Check can't be used
        // for it, since that expects exactly one request.
        GameHttpNet.Instance.Getbookgiftbag(_ => Assert.Fail("It never answers."));
        Assert.Empty(requests);
    }

    [Fact]
    public void Rewards()
    {
        Check(net => net.GetFreeKey(null), "POST api_userFirstGift ");
        Check(net => net.FreeKeyApply(null), "POST api_userFirstGiftApply ");
        Check(net => net.GetDayLogin(null), "GET api_userdayloginprice");
        Check(net => net.GetUserTicket(null), "POST api_getuserticket ");
        Check(net => net.LuckyDraw(null), "POST api_luckydraw ");
        Check(net => net.GetTickOptions(null), "GET api_getticketoption");
        // Two overloads are told apart by where the callback stands. With the callback second, the
        // last number is a book id, and 0 is sent too. With the callback last, the second number
        // is a reward type.
        Check(net => net.GetAdsReward(1, null, 0), "POST api_adReward adtype=1&bookid=0");
        Check(net => net.GetAdsReward(3, 2, null), "POST api_adReward adtype=3&reward_type=2");
        Check(net => net.GetChapterAdsReward(1, 2, null), "POST api_chapterEndAdReward bookid=1&chapterid=2");
        Check(net => net.ActiveInfo(null), "GET api_getActiveInfo");
        Check(net => net.Getusertask(null), "POST api_getusertask ");
        Check(net => net.Achievetaskprice(1, null), "POST api_achievetaskprice task_id=1");
        Check(net => net.SetDoubleRewardDayTask(1, null), "POST api_taskadprice task_id=1");
        Check(net => net.Achieveboxprice(1, null), "POST api_achieveboxprice box_id=1");
        Check(net => net.Getboxlist(null), "GET api_getboxlist");
        Check(net => net.Achieveallmsgprice(null), "POST api_achieveAllMsgPrice ");
        Check(net => net.AchieveguidePrice(null), "POST api_achieveguide_price ");
        Check(net => net.GetInviteRewardList(null), "POST api_getInviteList ");
        Check(net => net.ReceiveInviteReward(1, null), "POST api_inviteReceive invite_id=1");
        // A null code is sent as an empty value instead of being left out.
        Check(net => net.InviteExchange(null, null), "POST api_inviteExchange code=");
    }

    [Fact]
    public void Mail()
    {
        Check(net => net.GetEmail(1, null), "POST api_getSystemMsg page=1");
        Check(net => net.ReadingUserEmail(1, null), "POST api_readSystemMsg msgid=1");
        Check(net => net.GetEmailAward(1, null), "POST api_achieveMsgPrice msgid=1");
        Check(net => net.DeletUserEmail(1, null), "POST api_systemMsgDel msgid=1");
        Check(net => net.GetNewInfo(1, null), "POST api_getsystemnew page=1");
        Check(net => net.NewReading(1, null), "POST api_getsystemnewread newid=1");
        Check(net => net.NewLike(1, 2, null), "POST api_getsystemnewbestests newid=1&bestests=2");
        // A third comes out with seven digits, like the login time in the book calls.
        Check(net => net.GetBulletinBoard(1, 1 / 3f, null), "POST api_getBulletinBoard day=1&logintime=0.3333333");
        Check(net => net.UserFeedback(1, "a", "b", null), "POST api_getUserSuggest msgtype=1&email=a&content=b");
    }

    [Fact]
    public void Profile()
    {
        Check(net => net.RefreshUserProfile(null), "POST api_setUserTrait ");
        Check(net => net.GetUserProfileCustomizeConfig(null), "GET api_getOrnament");
        // The second argument is the background and the third the circle, though the form has them
        // the other way round.
        Check(net => net.SetUserProfileCustomize(5, 7, 9, null), "POST api_setUserAvatar faceicon=5&facecircle=9&background=7");
        // The types are joined with commas, which stay unescaped in the query.
        Check(net => net.GetPropByType([1, 2, 4], null), "GET api_getPropByType?type=1,2,4");
        Check(net => net.GetBackpackProp(null), "GET api_getBackpackProp");
    }

    [Fact]
    public void Pets()
    {
        Check(net => net.Getpetinfo(1, null), "GET api_getpetinfo?page=1");
        Check(net => net.GetpetFoodinfo(1, null), "GET api_getpetfood?page=1");
        // The visit type is the last argument, behind the callback, yet comes first in the form.
        Check(net => net.PostpetGiftinfo(2, null, 1), "POST api_getfeedback visit_type=1&page=2");
        Check(net => net.PostGetpetGift(1, 2, 3, null), "POST api_achievefeedback fid=1&achieve_type=2&visit_type=3");
        Check(net => net.PostpetBuyItem("a", "b", null), "POST api_userpayfood mallid=a&count=b");
        // The place is the first argument and the shop id the second, the reverse of the form.
        Check(net => net.PostPlaceItem("a", "b", null), "POST api_placement shopid=b&place=a");
        Check(net => net.PostGetSceneInfo(null), "POST api_getambient ");
        Check(net => net.PostUpgradeYard(null), "POST api_yardupgrade ");
        Check(net => net.PostGetYardInfo(null), "POST api_getyard ");
        Check(net => net.Getpetpackinfo(null), "POST api_getuserbackpack ");
        Check(net => net.Getadoptpet(null), "POST api_getadoptpet ");
        Check(net => net.Getuserhomepet(1, null), "POST api_getuserhomepet pid=1");
        Check(net => net.PostPetadopt(1, null), "POST api_petadopt pid=1");
        Check(net => net.Postpetbackout(1, null), "POST api_petbackout adoptid=1");
        Check(net => net.Getpetstory(null), "POST api_getpetstory ");
        Check(net => net.Readpetstory(1, 2, null), "POST api_readpetstory pid=1&story_id=2");
        // Sends the same request as the method above, under another name.
        Check(net => net.Rendpetstory(1, 2, null), "POST api_readpetstory pid=1&story_id=2");
        Check(net => net.Getpetmsg(null), "GET api_getpetmsg");
        Check(net => net.UserpetguideChange(1, null), "POST api_userpetguide_change guide_id=1");
    }

    /// <summary>
    /// The defaults are what most calls use, so a test names a timeout or a hidden waiting display
    /// only where a call departs from them. The number of tries can't be varied: 3 is expected of
    /// every call.
    /// </summary>
    private void Check(Action<GameHttpNet> call, string sent, int timeout = 20, bool isWaitShown = true)
    {
        call(GameHttpNet.Instance);

        // Fails both when the call sent nothing and when it sent more than one request, so a call
        // that quietly triggers another is noticed.
        var (text, request) = Assert.Single(requests);
        Assert.Equal(sent, text);
        // The text was compared alone first, which gives a clearer message on a difference. It is
        // repeated here so that a wrong timeout or flag is reported together with the call it
        // belongs to.
        Assert.Equal((sent, timeout, 3, isWaitShown), (text, request.timeoutMS, request.maxTryCount, request.isShowLoadUI));
        // Without this the next Check in the same test would find two requests.
        requests.Clear();
    }
}
