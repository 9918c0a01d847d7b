/// <summary>The calls about pets and their yard. Only scripts make them and read their replies.</summary>
public partial class GameHttpNet
{
    public void Getpetinfo(int page, EventHandler? callback) => GetText("api_getpetinfo", callback, ("page", page));

    public void GetpetFoodinfo(int page, EventHandler? callback) => GetText("api_getpetfood", callback, ("page", page));

    /// <summary>The gifts that visitors left.</summary>
    public void PostpetGiftinfo(int page, EventHandler? callback, int type) =>
        PostForm("api_getfeedback", callback, ("visit_type", type), ("page", page));

    /// <summary>
    /// The visit here is what PostpetGiftinfo calls type: both go out as visit_type.
    /// PostGetpetGift(7, 1, 2, ...) sends fid=7, achieve_type=1 and visit_type=2.
    /// </summary>
    public void PostGetpetGift(int id, int type, int visit, EventHandler? callback) =>
        PostForm("api_achievefeedback", callback, ("fid", id), ("achieve_type", type), ("visit_type", visit));

    /// <summary>
    /// Both values are strings and go out as given, so nothing here stops a count that is no
    /// number.
    /// </summary>
    public void PostpetBuyItem(string? id, string? count, EventHandler? callback) =>
        PostForm("api_userpayfood", callback, ("mallid", id), ("count", count));

    /// <summary>
    /// The id is the place and the shopid is what goes there: PostPlaceItem("3", "12", ...) sends
    /// place=3 and shopid=12. Swapped strings would compile.
    /// </summary>
    public void PostPlaceItem(string? id, string? shopid, EventHandler? callback) =>
        PostForm("api_placement", callback, ("shopid", shopid), ("place", id));

    public void PostGetSceneInfo(EventHandler? callback) => PostForm("api_getambient", callback);

    public void PostUpgradeYard(EventHandler? callback) => PostForm("api_yardupgrade", callback);

    public void PostGetYardInfo(EventHandler? callback) => PostForm("api_getyard", callback);

    /// <summary>
    /// Posts in spite of its name, as do the other calls below that only fetch, apart from
    /// Getpetmsg.
    /// </summary>
    public void Getpetpackinfo(EventHandler? callback) => PostForm("api_getuserbackpack", callback);

    public void Getadoptpet(EventHandler? callback) => PostForm("api_getadoptpet", callback);

    public void Getuserhomepet(int pid, EventHandler? callback) => PostForm("api_getuserhomepet", callback, ("pid", pid));

    public void PostPetadopt(int pid, EventHandler? callback) => PostForm("api_petadopt", callback, ("pid", pid));

    /// <summary>
    /// Wants the adoptid, not the pid that PostPetadopt takes.
    /// </summary>
    public void Postpetbackout(int adoptid, EventHandler? callback) => PostForm("api_petbackout", callback, ("adoptid", adoptid));

    public void Getpetstory(EventHandler? callback) => PostForm("api_getpetstory", callback);

    public void Readpetstory(int pid, int story_id, EventHandler? callback) =>
        PostForm("api_readpetstory", callback, ("pid", pid), ("story_id", story_id));

    /// <summary>
    /// A second name for Readpetstory. Scripts call by name, so a search of the C# code alone won't
    /// show whether it is still needed.
    /// </summary>
    public void Rendpetstory(int pid, int story_id, EventHandler? callback) => Readpetstory(pid, story_id, callback);

    public void Getpetmsg(EventHandler? callback) => GetText("api_getpetmsg", callback);

    /// <summary>
    /// The callback is wrapped in TextUnlessError here, not in the TextOrError that
    /// GetBulletinBoard uses, so the two shouldn't be taken for the same pattern.
    /// </summary>
    public void UserpetguideChange(int guideId, EventHandler? callback) =>
        Post("api_userpetguide_change", Form(("guide_id", guideId)), TextUnlessError(callback));
}
