/// <summary>A text of the interface.</summary>
public class t_Localization : IProtoMessage
{
    public int id;
    public string text = "";

    /// <summary>A note for translators.</summary>
    public string dec = "";

    public void ReadField(int number, ref ProtoReader reader)
    {
        switch (number)
        {
            case 1: id = reader.Int32(); break;
            case 3: text = reader.Text(); break;
            case 4: dec = reader.Text(); break;
        }
    }
}

public class t_Localization_List : TableRows<t_Localization>;
