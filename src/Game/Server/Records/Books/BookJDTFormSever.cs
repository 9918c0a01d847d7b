/// <summary>The parts of one book's data that are newer than the client's.</summary>
public class BookJDTFormSever
{
    public JDT_Version? info;
    public JDT_Book? book_version;
    public List<JDT_Chapter>? chapter_version;
    public JDT_DialogVersioin? dialog_version;
    public List<JDT_Skin>? skin_version;
    public List<JDT_ClothesPrice>? clothes_price_version;
    public List<JDT_ModelPrice>? model_price_version;
    public List<JDT_RoleModel>? role_model_version;
}
