using System.Globalization;

// The new reader's answers, and the book that they lead to.
public partial class MyBooksDisINSTANCE
{
    /// <summary>The book that was recommended last.</summary>
    public JDT_Book? BookDetailsMax;

    // In the order of the answers, which decides a tie.
    private readonly OrderedDictionary<int, int> NoviceGuideInfoChoceDic = [];

    /// <summary>Adds weights to book types; both are comma lists. A position where either has no number is skipped.</summary>
    public void NoviceGuideInfoChoce(string? Type, string? TypeTotal)
    {
        if (string.IsNullOrEmpty(Type) || string.IsNullOrEmpty(TypeTotal) || Type == "0")
            return;

        foreach (var answer in NumbersIn(Type).Zip(NumbersIn(TypeTotal)))
            if (answer is (int type, int weight))
                NoviceGuideInfoChoceDic[type] = NoviceGuideInfoChoceDic.GetValueOrDefault(type) + weight;
    }

    /// <summary>The type with the most weight; 0 when none has any.</summary>
    public int NoviceGuideLove()
    {
        var (favourite, most) = (0, 0);
        foreach (var (type, weight) in NoviceGuideInfoChoceDic)
        {
            if (weight > most)
                (favourite, most) = (type, weight);
        }

        return favourite;
    }

    /// <summary>The first book of the favourite type, or 0. The search ends at the first id without a book, and uses the answers up.</summary>
    public int NoviceGuideToBooke()
    {
        var favourite = NoviceGuideLove();

        JDT_Book? found = null;
        for (var id = 1; favourite > 0 && found == null && JsonDTManager.Instance.GetJDTBookDetailInfo(id) is { } book; id++)
            if (NumbersIn(book.type1).Contains(favourite))
                found = book;

        BookDetailsMax = found ?? BookDetailsMax;
        NoviceGuideInfoChoceDic.Clear();
        return found?.id ?? 0;
    }

    private static IEnumerable<int?> NumbersIn(string? list) =>
        CommaList.Split(list).Select(piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var number) ? number : (int?)null);
}
