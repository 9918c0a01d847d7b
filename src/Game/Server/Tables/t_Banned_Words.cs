using ProtoBuf;

/// <summary>A word that players can't write.</summary>
[ProtoContract]
public class t_Banned_Words
{
    [ProtoMember(1)] public int ID;
    [ProtoMember(2)] public string BannedWord = "";
}

[ProtoContract]
public class t_Banned_Words_List
{
    [ProtoMember(1)] public List<t_Banned_Words> items = [];
}
