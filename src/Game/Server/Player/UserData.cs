using System.ComponentModel;
using ProtoBuf;

/// <summary>The player's record.</summary>
[ProtoContract]
public class UserData
{
    [ProtoMember(1)] public string UserID = "";
    [ProtoMember(2)] public int KeyNum;
    [ProtoMember(3)] public int DiamondNum;

    /// <summary>Field 4 of the file, which is passed over: a book has no layout there.</summary>
    public List<BookData> BookDataList = [];
    [ProtoMember(5)] public int CurSelectBookID;
    [ProtoMember(6), DefaultValue(1)] public int BgMusicIsOn = 1;
    [ProtoMember(7), DefaultValue(1)] public int TonesIsOn = 1;
    [ProtoMember(8)] public int IsFirstEnter;
    [ProtoMember(9)] public int IsFirstLogin;
    [ProtoMember(10)] public int IsSelectFirstBook;
    [ProtoMember(11)] public int IsStartReadBook;

    /// <summary>Of the last login with a social account. Never logged or shown.</summary>
    [ProtoMember(13)] public string IdToken = "";
    [ProtoMember(14)] public string UserName = "";
    [ProtoMember(15)] public int PlatformType;

    /// <summary>Where pushed messages go.</summary>
    [ProtoMember(16)] public string JPushId = "";
    [ProtoMember(17)] public int LeafNum;

    /// <summary>The books that the player owns.</summary>
    [ProtoMember(18)] public List<int> bookList = [];
    [ProtoMember(19)] public string bookNickName = "";

    /// <summary>How fast a chapter plays by itself.</summary>
    [ProtoMember(20)] public float AutoSpeed;
    [ProtoMember(21)] public int is_novice;

    /// <summary>For the log; it holds neither the token nor a name.</summary>
    public override string ToString() =>
        $"UserID : {UserID}---KeyNum : {KeyNum}---DiamondNum : {DiamondNum}---BookDataList : {BookDataList.Count}";
}
