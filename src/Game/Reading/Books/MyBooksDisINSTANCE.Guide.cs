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

    /// <summary>The first book of the favourite type, by number, or 0. Uses the answers up.</summary>
    public int NoviceGuideToBooke()
    {
        var (favourite, books) = (NoviceGuideLove(), JsonDTManager.Instance);

        // By the table's numbers: a withdrawn book leaves a gap.
        var found = favourite <= 0 ? null : books.serJsonDataTable?.book?.Select(book => book.id).Order()
            .Select(books.GetJDTBookDetailInfo).FirstOrDefault(book => NumbersIn(book?.type1).Contains(favourite));

        BookDetailsMax = found ?? BookDetailsMax;
        NoviceGuideInfoChoceDic.Clear();
        return found?.id ?? 0;
    }

    private static IEnumerable<int?> NumbersIn(string? list) =>
        CommaList.Split(list).Select(piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var number) ? number : (int?)null);
}
