/*
 * Holds rows of names; XlsxData.GetNameByType draws a random row and returns one of its two names.
 */
using ProtoBuf;

/// <summary>Names that players may be given.</summary>
[ProtoContract]
public class t_PlayerNames
{
    [ProtoMember(1)] public int Name_ID;
    [ProtoMember(2)] public string male_name = "";
    [ProtoMember(3)] public string female_name = "";
}

[ProtoContract]
public class t_PlayerNames_List
{
    [ProtoMember(1)] public List<t_PlayerNames> items = [];
}
