using Hushery.Engine;
using Newtonsoft.Json;

/// <summary>The characters, hair and outfits that a role can be made of.</summary>
[ScriptVisible]
public class JDT_RoleModel
{
    public int id;
    public int book_id;
    public string character_list = "";
    public string hair_list = "";
    public string outfit_list = "";
    public string remark = "";

    [JsonIgnore] public List<string>? character_type1;
    [JsonIgnore] public List<string>? hair_type2;
    [JsonIgnore] public List<string>? outfit_type3;

    /// <summary>Splits the comma lists, the first time only.</summary>
    public void Init()
    {
        character_type1 ??= [.. CommaList.Split(character_list)];
        hair_type2 ??= [.. CommaList.Split(hair_list)];
        outfit_type3 ??= [.. CommaList.Split(outfit_list)];
    }
}
