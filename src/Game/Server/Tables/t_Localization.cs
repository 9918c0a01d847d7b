using ProtoBuf;

/// <summary>A text of the interface.</summary>
[ProtoContract]
public class t_Localization
{
    [ProtoMember(1)] public int id;
    [ProtoMember(3)] public string text = "";

    /// <summary>A note for translators.</summary>
    [ProtoMember(4)] public string dec = "";
}

[ProtoContract]
public class t_Localization_List
{
    [ProtoMember(1)] public List<t_Localization> items = [];
}
