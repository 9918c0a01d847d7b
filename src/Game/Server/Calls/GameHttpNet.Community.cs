/// <summary>The calls about what players say of a story.</summary>
public partial class GameHttpNet
{
    /// <summary>
    /// Shared by the open and the quiet request, so that both ask the same address.
    /// </summary>
    private const string BookBarrageList = "api_getBookBarrageList";

    // Live comments and reactions on a line.

    public void GetBookBarrageCountList(int vBookId, int vChaptersId, EventHandler? callback) =>
        GetText("api_getBookBarrageCountList", callback, ("book_id", vBookId), ("chapter_id", vChaptersId));

    /// <summary>
    /// The fields come from BookBarrageFields, as they do for PeekBookBarrageInfoList, so a page
    /// that was peeked at and the same page asked for here are one and the same question to the
    /// server.
    /// </summary>
    public void GetBookBarrageInfoList(int vBookId, int vDialogId, int vPage, EventHandler? callback) =>
        GetText(BookBarrageList, callback, BookBarrageFields(vBookId, vDialogId, vPage));

    /// <summary>Asks once, and shows nothing. After a failure there is no text.</summary>
    internal void PeekBookBarrageInfoList(int book, int line, int page, Action<string> callback) =>
        GetQuietly(BookBarrageList + "?" + Query(Form(BookBarrageFields(book, line, page))), callback);

    /// <summary>
    /// The argument order differs from the field order, which does no harm because fields go by
    /// name. The content is passed on as it comes, with no check for null or empty text here.
    /// </summary>
    public void CreateBookBarrage(int vBookId, int vDialogId, string? vContent, EventHandler? callback) =>
        PostForm("api_createBookBarrage", callback, ("book_id", vBookId), ("content", vContent), ("dialog_id", vDialogId));

    /// <summary>
    /// The reaction calls spell their fields bookid and dialogid, while the live comments use
    /// book_id and dialog_id. The names are part of the request, so they can't be evened out on
    /// this side alone.
    /// </summary>
    public void GetGameEmojiMsgList(int vBookId, int vDialogId, EventHandler? callback) =>
        GetText("api_getBookPhiz", callback, ("bookid", vBookId), ("dialogid", vDialogId));

    public void SendEmojiMsgItem(int vBookId, int vDialogId, int vOptionId, EventHandler? callback) =>
        PostForm("api_addBookPhiz", callback, ("bookid", vBookId), ("dialogid", vDialogId), ("option", vOptionId));

    // Comments on a chapter, and their replies.

    public void ChapterComments(int bookid, int chapterid, string? content, EventHandler? callback) =>
        PostForm("api_bookleavemsg", callback, ("bookid", bookid), ("chapterid", chapterid), ("content", content));

    /// <summary>
    /// The discussid is that of the comment being answered, the same id by which ChapterCommenBack
    /// fetches the replies.
    /// </summary>
    public void ChapterCommentSanswering(int discussid, string? content, EventHandler? callback) =>
        PostForm("api_bookmsgreply", callback, ("discussid", discussid), ("content", content));

    /// <summary>
    /// Posts although it only reads, so the verb doesn't tell which calls here change something.
    /// </summary>
    public void ViewChapterMessages(int bookid, int chapterid, int page, EventHandler? callback) =>
        PostForm("api_getbookleavemsg", callback, ("bookid", bookid), ("chapterid", chapterid), ("page", page));

    public void ChapterCommenBack(int discussid, int page, EventHandler? callback) =>
        PostForm("api_getbookreply", callback, ("discussid", discussid), ("page", page));

    /// <summary>
    /// Takes a comment's id, while DiscussCommentback takes a reply's. Both are plain ints, so the
    /// compiler won't notice the wrong one.
    /// </summary>
    public void DiscussComment(int discussId, int discussType, EventHandler? callback) =>
        PostForm("api_bookdiscussbest", callback, ("discussid", discussId), ("discusstype", discussType));

    public void DiscussCommentback(int replyid, int discussType, EventHandler? callback) =>
        PostForm("api_bookreplybest", callback, ("replyid", replyid), ("discusstype", discussType));

    // Threads on anything: the type tells what the value names.

    public void Getcomment(int com_type, int com_value, int com_extend, int page, EventHandler? callback) =>
        PostForm("api_getcomment", callback, ("com_type", com_type), ("com_value", com_value), ("com_extend", com_extend), ("page", page));

    /// <summary>
    /// The reply's id comes first here, but second in Setcommentpraise and Setcommentreport.
    /// Setcomment(5, 2, 9, ...) sends com_reply=5 and com_type=2, whereas Setcommentpraise(5, 2, 9,
    /// ...) sends com_type=5 and com_reply=2. Check the order when copying a call from one to the
    /// other.
    /// </summary>
    public void Setcomment(int com_reply, int com_type, int com_value, string? content, int com_extend, EventHandler? callback) =>
        PostForm("api_setcomment", callback,
            ("com_type", com_type), ("com_reply", com_reply), ("com_value", com_value), ("com_extend", com_extend), ("content", content));

    /// <summary>
    /// The comment's own id is enough here; the type and value that Getcomment needs to find a
    /// thread are not sent.
    /// </summary>
    public void Getcommentreplay(int commentid, int page, EventHandler? callback) =>
        PostForm("api_getcommentreplay", callback, ("commentid", commentid), ("page", page));

    /// <summary>A praise can't be taken back.</summary>
    public void Setcommentpraise(int com_type, int com_reply, int com_value, EventHandler? callback) =>
        PostForm("api_setcommentpraise", callback, ("com_type", com_type), ("com_reply", com_reply), ("com_value", com_value), ("praise", 1));

    /// <summary>
    /// Names its target by the same three fields as a praise, and sends no reason for the report.
    /// </summary>
    public void Setcommentreport(int com_type, int com_reply, int com_value, EventHandler? callback) =>
        PostForm("api_setcommentreport", callback, ("com_type", com_type), ("com_reply", com_reply), ("com_value", com_value));

    /// <summary>
    /// The one place where these fields are put together. A change of sort_type here reaches the
    /// shown list and the peeked one alike, which keeps their pages in step.
    /// </summary>
    private static (string Name, object? Value)[] BookBarrageFields(int book, int line, int page) =>
        [("book_id", book), ("dialog_id", line), ("page", page), ("sort_type", 0)];
}
