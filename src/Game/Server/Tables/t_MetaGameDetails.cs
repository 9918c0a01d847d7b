/*
 * Holds the rows of one table and the message that wraps them. ProtoMessage.Read fills the fields
 * by member number, so the numbers must match the stored bytes. XlsxData.GetMetaGameById then
 * finds a row by its ID.
 */
using ProtoBuf;

/// <summary>A puzzle between chapters.</summary>
[ProtoContract]
public class t_MetaGameDetails
{
    [ProtoMember(1)] public int ID;
    [ProtoMember(2)] public int GameType;
    [ProtoMember(3)] public int ShapeDetails;
    [ProtoMember(4)] public int CharacterA;
    [ProtoMember(5)] public int CharacterB;
    [ProtoMember(6)] public int CharacterBClothes;
    [ProtoMember(7)] public int Pieces;
    [ProtoMember(8)] public int FinishEffect;
    [ProtoMember(9)] public string Description = "";
    [ProtoMember(10)] public string Postition_1 = "";
    [ProtoMember(11)] public string Postition_2 = "";
    [ProtoMember(12)] public string Postition_3 = "";
    [ProtoMember(13)] public string Postition_4 = "";
    [ProtoMember(14)] public string Postition_5 = "";
    [ProtoMember(15)] public string Postition_6 = "";
    [ProtoMember(16)] public string Postition_7 = "";
    [ProtoMember(17)] public string Postition_8 = "";
}

[ProtoContract]
public class t_MetaGameDetails_List
{
    /// <summary>
    /// Starts as an empty list, so a message without rows doesn't give null.
    /// </summary>
    [ProtoMember(1)] public List<t_MetaGameDetails> items = [];
}
