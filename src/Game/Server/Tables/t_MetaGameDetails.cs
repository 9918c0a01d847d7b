/// <summary>A puzzle between chapters.</summary>
public class t_MetaGameDetails : IProtoMessage
{
    public int ID;
    public int GameType;
    public int ShapeDetails;
    public int CharacterA;
    public int CharacterB;
    public int CharacterBClothes;
    public int Pieces;
    public int FinishEffect;
    public string Description = "";
    public string Postition_1 = "";
    public string Postition_2 = "";
    public string Postition_3 = "";
    public string Postition_4 = "";
    public string Postition_5 = "";
    public string Postition_6 = "";
    public string Postition_7 = "";
    public string Postition_8 = "";

    public void ReadField(int number, ref ProtoReader reader)
    {
        switch (number)
        {
            case 1: ID = reader.Int32(); break;
            case 2: GameType = reader.Int32(); break;
            case 3: ShapeDetails = reader.Int32(); break;
            case 4: CharacterA = reader.Int32(); break;
            case 5: CharacterB = reader.Int32(); break;
            case 6: CharacterBClothes = reader.Int32(); break;
            case 7: Pieces = reader.Int32(); break;
            case 8: FinishEffect = reader.Int32(); break;
            case 9: Description = reader.Text(); break;
            case 10: Postition_1 = reader.Text(); break;
            case 11: Postition_2 = reader.Text(); break;
            case 12: Postition_3 = reader.Text(); break;
            case 13: Postition_4 = reader.Text(); break;
            case 14: Postition_5 = reader.Text(); break;
            case 15: Postition_6 = reader.Text(); break;
            case 16: Postition_7 = reader.Text(); break;
            case 17: Postition_8 = reader.Text(); break;
        }
    }
}

public class t_MetaGameDetails_List : TableRows<t_MetaGameDetails>;
