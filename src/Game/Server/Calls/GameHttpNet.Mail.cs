/// <summary>The calls of the mailbox, the news and the feedback form.</summary>
public partial class GameHttpNet
{
    public void GetEmail(int page, EventHandler? callback) => PostForm("api_getSystemMsg", callback, ("page", page));

    /// <summary>
    /// Marks by the same msgid that GetEmailAward and DeletUserEmail take. Each is a request of its
    /// own, so reading a message here doesn't also ask for its award.
    /// </summary>
    public void ReadingUserEmail(int msgid, EventHandler? callback) => PostForm("api_readSystemMsg", callback, ("msgid", msgid));

    public void GetEmailAward(int msgid, EventHandler? callback) => PostForm("api_achieveMsgPrice", callback, ("msgid", msgid));

    public void DeletUserEmail(int msgid, EventHandler? callback) => PostForm("api_systemMsgDel", callback, ("msgid", msgid));

    /// <summary>Scripts put their own method in its place to rewrite the addresses of pictures.</summary>
    public string? Email_picUrl(string? st) => st;

    public void GetNewInfo(int page, EventHandler? callback) => PostForm("api_getsystemnew", callback, ("page", page));

    /// <summary>
    /// News items have ids of their own, sent as newid; a mail's msgid doesn't belong here.
    /// </summary>
    public void NewReading(int newid, EventHandler? callback) => PostForm("api_getsystemnewread", callback, ("newid", newid));

    public void NewLike(int newid, int bestests, EventHandler? callback) =>
        PostForm("api_getsystemnewbestests", callback, ("newid", newid), ("bestests", bestests));

    /// <summary>
    /// Wraps the callback in TextOrError itself instead of going through PostForm, so a move to
    /// PostForm could change what the callback gets.
    /// </summary>
    public void GetBulletinBoard(int day, float vTime, EventHandler? callback) =>
        Post("api_getBulletinBoard", Form(("day", day), ("logintime", vTime)), TextOrError(callback));

    /// <summary>
    /// Email and content may be null and go on unchecked, so a form that requires them has to see
    /// to it first.
    /// </summary>
    public void UserFeedback(int msgtype, string? email, string? content, EventHandler? callback) =>
        PostForm("api_getUserSuggest", callback, ("msgtype", msgtype), ("email", email), ("content", content));
}
