/// <summary>The books recommended to a new player.</summary>
public class RecommendABookListCont
{
    public List<RecommendABookList>? book_list;
}

public class RecommendABookList
{
    public int id;
    public string? bookname;
    public string? booktypename;
}
