/// <summary>Where a book's dialogue files are, and their version. The path has no slash at its end.</summary>
public class JDT_DialogVersioin
{
    public string? key;
    public int version;
    public string? zip;
    public string? path;
}
