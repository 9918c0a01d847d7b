/// <summary>The balances after a book's record was cleared.</summary>
public class ClearRecordResultInfo
{
    public int bkey;
    public int diamond;
}
