using System.Globalization;
using Hushery.Engine;

/// <summary>Small pieces of reading and shelf state that scripts and compiled widgets share.</summary>
[ScriptVisible]
public partial class MyBooksDisINSTANCE : Singleton<MyBooksDisINSTANCE>
{
    private const string PathKey = "FilePath", CountdownKey = "alltimes";
    private const int GiftOffered = 1, GiftBought = 2;

    // Flags of the scripts.
    public static bool tf, addTF, Candestroy, nofirstgame, MyBooksFirst;
    public static string DestroyBookName = "";

    public float Alltime = 120;

    /// <summary>Which window the start shows next.</summary>
    public int GameOpenUItypeNum;

    /// <summary>What <see cref="returnBookDic"/> answered last.</summary>
    public bool returnBoool;

    private readonly List<float> paytotalTypeList = [];
    private readonly Dictionary<string, string> BookDic = [], HadNewPiceList = [];
    private readonly List<SceneObject> newgoList = [];
    private readonly List<int> bookRecommendList = [];
    private bool isPlaying, isCloseBarrage = true;
    private int chapterID, UseTou, MyBooksFirstId = -1, endtime;
    private float paytotalKey, paytotalDim;
    private string UseName = "Gust";
    private string? newfullPath;

    static MyBooksDisINSTANCE() => ProcessState.Register(static () =>
    {
        tf = addTF = Candestroy = nofirstgame = MyBooksFirst = false;
        DestroyBookName = "";
    });

    private static UserInfo? Player => UserDataManager.Instance.userInfo?.data?.userinfo;

    /// <summary>Whether a book is being read.</summary>
    public bool GetIsPlaying() => isPlaying;
    public void SetIsPlaying(bool value) => isPlaying = value;

    public int chapterIDGet() => chapterID;
    public void chapterIDSet(int id) => chapterID = id;

    public string GetName() => UseName;
    public void SetName(string name) => UseName = name;

    public int GetUseTou() => UseTou;
    public void SetUseTou(int value) => UseTou = value;

    public int getMyBooksFirstId() => MyBooksFirstId;
    public void setMyBooksFirstId(int id) => MyBooksFirstId = id;

    /// <summary>What was paid for keys.</summary>
    public float paytotalGet() => paytotalKey;
    public void paytotalSet(float total) => paytotalKey = total;

    /// <summary>What was paid for diamonds.</summary>
    public float paytotakDimGet() => paytotalDim;
    public void paytotakDimSet(float total) => paytotalDim = total;

    public List<float> paytotalTypeListGet() => paytotalTypeList;
    public void paytotalTypeListSet(float price) => paytotalTypeList.Add(price);

    /// <summary>When the offer of a free key ends, in Unix seconds.</summary>
    public int FreeKeyApplyEndtimReturn() => endtime;
    public void GetFreeKeyApplyEndtime(string endtime) => this.endtime = int.Parse(endtime, CultureInfo.InvariantCulture);

    public bool GetisCloseBarrage() => isCloseBarrage;

    /// <summary>Switches the live comments on or off, and tells whether they are off now.</summary>
    public bool SetisCloseBarrage() => isCloseBarrage = !isCloseBarrage;

    public bool returnto() => tf;
    public bool TFTo(bool bo) => tf = bo;

    public List<int> returnbookRecommendList() => bookRecommendList;
    public void bookRecommendListAdd(int bookid) => bookRecommendList.Add(bookid);

    public List<SceneObject> returNewGoList() => newgoList;

    public Dictionary<string, string> returnHadNewPiceList() => HadNewPiceList;

    /// <summary>The names of the books seen, each as key and value.</summary>
    public Dictionary<string, string> ReturnTheBookDic() => BookDic;

    /// <summary>Notes a book's name, and tells whether it is new.</summary>
    public bool returnBookDic(string bookName) => returnBoool = BookDic.TryAdd(bookName, bookName);

    public void WriteBookeNameToDic(string name) => BookDic.TryAdd(name, name);

    // Scripts may call these two; there is nothing to do.
    public void InitBookDic() { }

    public void VideoUI(int vBuyType) { }

    public void FirstGigtHadBuyF() => Player?.newpackage_status = GiftBought;

    /// <summary>Turns <see cref="GameOpenUItypeNum"/> on. The answer is 3 all the same.</summary>
    public int GameOpenUItype()
    {
        var next = GameOpenUItypeNum + 1;
        if (Player?.newpackage_status == GiftOffered)
            GameOpenUItypeNum = next > 2 ? 1 : next;
        else
            GameOpenUItypeNum = next is 1 or > 3 ? 2 : next;
        return 3;
    }

    /// <summary>Asks the scripts for the free key's countdown: once for each installation, when keys run low.</summary>
    public void ChackOpenCuntDown()
    {
        if (UserDataManager.Instance.UserData.KeyNum > 1 || KeyValueStore.GetInt(CountdownKey) != 0)
            return;

        KeyValueStore.SetInt(CountdownKey, 1);
        EventDispatcher.Dispatch(EventEnum.CheckIsCanCountDown, null);
    }

    /// <summary>Stores a path, and answers the one that was read last.</summary>
    public string? SetnewfullPath(string ss)
    {
        KeyValueStore.SetText(PathKey, ss);
        return newfullPath;
    }

    public string returnNewFullPath() => newfullPath = KeyValueStore.GetText(PathKey);
}
