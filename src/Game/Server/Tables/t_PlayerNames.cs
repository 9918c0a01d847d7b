/// <summary>Names that players may be given.</summary>
public class t_PlayerNames : IProtoMessage
{
    public int Name_ID;
    public string male_name = "";
    public string female_name = "";

    public void ReadField(int number, ref ProtoReader reader)
    {
        switch (number)
        {
            case 1: Name_ID = reader.Int32(); break;
            case 2: male_name = reader.Text(); break;
            case 3: female_name = reader.Text(); break;
        }
    }
}

public class t_PlayerNames_List : TableRows<t_PlayerNames>;
