/// <summary>A word that players can't write.</summary>
public class t_Banned_Words : IProtoMessage
{
    public int ID;
    public string BannedWord = "";

    public void ReadField(int number, ref ProtoReader reader)
    {
        switch (number)
        {
            case 1: ID = reader.Int32(); break;
            case 2: BannedWord = reader.Text(); break;
        }
    }
}

public class t_Banned_Words_List : TableRows<t_Banned_Words>;
