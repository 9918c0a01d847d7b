/// <summary>The archive that describes every book of the library.</summary>
public class JsonDataTable
{
    public List<JDT_Version>? version;
    public List<JDT_Book>? book;
    public List<JDT_Chapter>? chapter;
    public List<JDT_Skin>? skin;
    public List<JDT_ClothesPrice>? clothes_price;
    public List<JDT_ModelPrice>? model_price;
    public List<JDT_RoleModel>? role_model;
}
