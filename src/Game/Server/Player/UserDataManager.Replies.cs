/// <summary>The last reply of each kind: null until one is stored, and after one that could not be read.</summary>
public partial class UserDataManager
{
    // Sign-in and account
    public HttpInfoReturn<ThirdPartyReturnInfo>? thirdPartyLoginInfo;
    public HttpInfoReturn<UserInfoCont>? userInfo;
    public HttpInfoReturn<MoveCodeInfoCont>? moveCodeInfo;
    public HttpInfoReturn<SwitchStatus>? switchStatus;
    /// <summary>
    /// ForgetPlayer leaves this reply and the three after it alone, because LastingFields names
    /// them. The replies around them go back to null when another player logs in. A new field is
    /// cleared in the same way unless it is given an entry there.
    /// </summary>
    public HttpInfoReturn<VersionInfo>? versionInfo;
    public HttpInfoReturn<VersionCont<GameVersionInfo>>? gameVersionInfo;
    public HttpInfoReturn<AuditStatusInfo>? auditStatusInfo;
    /// <summary>
    /// AnalyzeUserIp doesn't look here: it takes the country from the ipinfo in userInfo.
    /// </summary>
    public HttpInfoReturn<IpAdressInfo>? userIpAddressInfo;
    /// <summary>
    /// CheckGameFunIsOpen searches this for an entry with the wanted id and state 1. Until a list
    /// is stored, every feature counts as closed.
    /// </summary>
    public HttpInfoReturn<GameFunStateList>? gameFunStateList;
    public HttpInfoReturn<SocketInfo>? socketInfo;

    // Books and reading
    public HttpInfoReturn<BookItemsInfo>? bookItemsInfo;
    /// <summary>
    /// The record has no book id, so the reply can't tell whose details it holds. Whoever reads it
    /// must know which book was asked for last.
    /// </summary>
    public HttpInfoReturn<BookDetailInfo>? bookDetailInfo;
    /// <summary>
    /// Grows on the client too: AddDialogOptionHadCost adds each newly paid option, and makes the
    /// reply, its data and the list first where they are null. An option counts as paid only if
    /// book, dialog and option all match, so paying for option 2 of a dialog leaves option 1
    /// unpaid.
    /// </summary>
    public HttpInfoReturn<BookOptionCostCont<BookOptionCostItemInfo>>? bookChapterOptionCostList;
    public HttpInfoReturn<BookCostChapterListCont<BookCostChapterItemInfo>>? bookCostChapterList;
    public HttpInfoReturn<ResetBookOrChapterResultInfo>? resetChapterOrBookInfo;
    public HttpInfoReturn<SetProgressResultInfo>? setProgressResultInfo;
    public HttpInfoReturn<ClearRecordResultInfo>? clearRecordResultInfo;
    public HttpInfoReturn<SaveStep>? SaveStepInfo;
    public HttpInfoReturn<HiddenEggInfo>? hiddenEggInfo;
    public HttpInfoReturn<NewUserEggInfo>? newUserEggInfo;
    public HttpInfoReturn<ChoicesClothResultInfo>? choicesClothResultInfo;
    public HttpInfoReturn<RecommendABookListCont>? recommendABookListCont;
    public HttpInfoReturn<GetNewRecommandbook>? RecommandbookList;
    public HttpInfoReturn<BookOptionSelectInfo>? BookOptSelInfo;
    public HttpInfoReturn<BooksUpdatedWeekly>? BooksUpdatedWeekly;
    public HttpInfoReturn<BookNotUser>? BookNotUserList;
    public HttpInfoReturn<WriterIndexInfo>? WriterIndexInfo;
    public HttpInfoReturn<GetWriterHotBookList>? GetWriterHotBookList;

    // Versions of a book's parts
    public HttpInfoReturn<BookJDTFormSever>? bookJDTFormSever;
    public HttpInfoReturn<VersionBookDetailInfo>? VersionBookDetailInfo;
    public HttpInfoReturn<VersionChapterInfo>? VersionChapterInfo;
    public HttpInfoReturn<VersionChapterList>? VersionChapterList;
    public HttpInfoReturn<VersionDialogList>? VersionDialogList;
    public HttpInfoReturn<VersionSkinList>? VersionSkinInfo;
    public HttpInfoReturn<VersionClothesPriceList>? VersionClothesPriceInfo;
    public HttpInfoReturn<VersionRoleModelList>? VersionRoleModelInfo;
    public HttpInfoReturn<VersionModelPriceList>? VersionModelPriceInfo;

    // Community
    public HttpInfoReturn<DiscussCommentResultInfo>? discussCommentResultInfo;
    /// <summary>
    /// UpdateCommentList matches by discussid and swaps the edited comment into data.msgarr, so the
    /// list needn't be fetched again. While this is null, the call does nothing.
    /// </summary>
    public HttpInfoReturn<ChapterCommentCont<ChapterCommentItemInfo>>? chapterCommentList;
    public HttpInfoReturn<ChapterCommentCont<CommentBackInfo>>? chapterCommenBackInfo;
    public HttpInfoReturn<SendCommentResultCont>? sendCommentResultInfo;
    public HttpInfoReturn<EmojiMsgListInfo>? emojiMsgListInfo;
    public HttpInfoReturn<Getcomment>? Getcomment;
    public HttpInfoReturn<Getcommentreplay>? Getcommentreplay;
    public HttpInfoReturn<BookBarrageCountList>? BookBarrageCountList;
    public HttpInfoReturn<BookBarrageInfoList>? BookBarrageInfoList;

    // Shop
    public HttpInfoReturn<ShopListCont>? shopList;
    public HttpInfoReturn<MallAwardStatus>? mallAwardStatus;
    public HttpInfoReturn<MallAward>? mallAward;
    public HttpInfoReturn<OrderFormInfo>? orderFormInfo;
    public HttpInfoReturn<OrderFormSubmitResultInfo>? orderFormSubmitResultInfo;
    public HttpInfoReturn<HwBuyResultInfo>? hwBuyResultInfo;
    public HttpInfoReturn<GetBookGiftBag>? GetBookGiftBag;
    public HttpInfoReturn<Getuserpackage>? Getuserpackage;
    public HttpInfoReturn<Getuserpaymallid>? Getuserpaymallid;
    public HttpInfoReturn<Getvipcard<vipinfo>>? Getvipcard;
    public HttpInfoReturn<Getvipcardreceive>? Getvipcardreceive;
    public HttpInfoReturn<Getrecommandmall>? recommandmallInfo;

    // Rewards
    public HttpInfoReturn<DayLoginInfo>? dayLoginInfo;
    public HttpInfoReturn<FreeKeyInfo>? freeKeyInfo;
    public HttpInfoReturn<FreeKeyApply>? FreeKeyApplyInfo;
    public HttpInfoReturn<GetAdsRewardResultInfo>? adsRewardResultInfo;
    public HttpInfoReturn<GetUserTickInfo>? userTickInfo;
    public HttpInfoReturn<LuckyDrawInfo>? luckyDrawInfo;
    /// <summary>
    /// SetWheelPrizes fills this and hands out ticketarr, or an empty list when the reply, its data
    /// or the array is missing.
    /// </summary>
    public HttpInfoReturn<TicketCont<TicketItemInfo>>? tickListInfo;
    public HttpInfoReturn<ActiveInfo>? lotteryDrawInfo;
    public HttpInfoReturn<ShareAwardInfo>? shareAward;
    /// <summary>
    /// The field shares its name with the record inside it. Where a type is expected the name means
    /// the record, in an expression this field; SetUserTasks uses both.
    /// </summary>
    public HttpInfoReturn<Getusertask>? Getusertask;
    /// <summary>
    /// TakeDailyReward keeps the reply even when it has no data, but passes bkey and diamond on
    /// only when there is some.
    /// </summary>
    public HttpInfoReturn<Achievetaskprice>? Achievetaskprice;
    public HttpInfoReturn<Getboxlist>? Getboxlist;
    public HttpInfoReturn<Achieveallmsgprice>? achieveallmsgprice;
    public HttpInfoReturn<InviteListInfo>? inviteListInfo;
    public HttpInfoReturn<ReceiveInviteResult>? receiveInviteResult;

    // Mail, news and profile
    public HttpInfoReturn<EmailListCont>? EmailList;
    public HttpInfoReturn<ReadEmaillListCont<ReadEmaillList>>? ReadEmaillList;
    public HttpInfoReturn<EmailGetAwardInfo>? emailGetAwardInfo;
    public HttpInfoReturn<NewInfoCont>? NewInfoCont;
    public HttpInfoReturn<GetBulletinBoard>? GetBulletinBoard;
    /// <summary>
    /// CheckTraitIsUnlock compares info.option_num with select.Select1: 10 of 10 unlocks, 9 of 10
    /// doesn't. If either part is missing, the trait stays locked.
    /// </summary>
    public HttpInfoReturn<ProfileData>? profileData;
    public HttpInfoReturn<ProfileConfigInfo>? profileConfigInfo;
    public HttpInfoReturn<ProfileRefreshData>? profileRefreshData;

    /// <summary>
    /// A property, so GetFields in ReplyTypes doesn't find it and its type is appended there by
    /// hand. ForgetPlayer still clears it, since that method also walks the private fields, the one
    /// behind this property among them.
    /// </summary>
    public HttpInfoReturn<BuyChapterResultInfo>? buyChapterResultInfo { get; private set; }

    /// <summary>What the fields here hold. Scripts read replies into the same records.</summary>
    internal static IEnumerable<Type> ReplyTypes =>
        typeof(UserDataManager).GetFields().Select(kept => kept.FieldType)
            .Append(typeof(HttpInfoReturn<BuyChapterResultInfo>))
            .Where(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HttpInfoReturn<>));

    /// <summary>Keeps the latest, whatever its book.</summary>
    public void SetBuyChapterResultInfo(int bookId, HttpInfoReturn<BuyChapterResultInfo>? reply) => buyChapterResultInfo = reply;

    /// <summary>
    /// Like the setters below, this drops the data that Store returns; callers read the field
    /// afterwards. Store checks no status code, so a reply that can be parsed replaces the kept one
    /// whatever its code says.
    /// </summary>
    public void SetAuditStatusInfo(string result) => Store(result, out auditStatusInfo);

    public void SetSetGameVersion(string result) => Store(result, out gameVersionInfo);

    public void SetRecommandbookList(string result) => Store(result, out RecommandbookList);

    public void SetSwitchStatus(string result) => Store(result, out switchStatus);

    public void SetShopList(string result) => Store(result, out shopList);

    /// <summary>
    /// GetBookVersionInfo calls this only for code 200, so a refused request leaves the known
    /// versions in place. GetBookItemInfo asks again as long as the stored list is missing or
    /// empty.
    /// </summary>
    public void SetBookSelfInfo(string result) => Store(result, out bookItemsInfo);

    public void SetChoicesClothResultInfo(string result) => Store(result, out choicesClothResultInfo);

    public void SetHiddenEggInfo(string result) => Store(result, out hiddenEggInfo);

    public void SetNewUserEggInfo(string result) => Store(result, out newUserEggInfo);

    public void Set_BookDetailInfo(string result) => Store(result, out bookDetailInfo);

    /// <summary>
    /// The result goes to SaveStepInfo, not to setProgressResultInfo.
    /// </summary>
    public void SetSendPlayerProgress(string result) => Store(result, out SaveStepInfo);

    /// <summary>Answers the reply's data.</summary>
    private static T? Store<T>(string? text, out HttpInfoReturn<T>? kept) where T : class =>
        (kept = JsonHelper.JsonToObject<HttpInfoReturn<T>>(text))?.data;
}
