using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.Packer;

/// <summary>What the game server must tell clients about the served tree.</summary>
/// <param name="Archive">The table archive's path in the tree.</param>
/// <param name="Books">Each book's version text.</param>
internal sealed record ServedVersions(int Resources, int DataTables, string Archive, SortedDictionary<int, string> Books)
{
    public const string FileName = "versions.json";

    public byte[] ToBytes() => Encoding.UTF8.GetBytes(ToJson().ToString().ReplaceLineEndings("\n") + "\n");

    /// <summary>A line for each version that an earlier file doesn't have.</summary>
    public List<string> ChangesSince(string file)
    {
        try
        {
            return [.. Lines(ToJson()).Except(Lines(File.Exists(file) ? JObject.Parse(File.ReadAllText(file)) : []))];
        }
        catch (JsonReaderException)
        {
            return [.. Lines(ToJson())];
        }
    }

    private static IEnumerable<string> Lines(JObject versions) => versions.Descendants().OfType<JValue>().Select(value => $"{value.Path} is now {value}");

    private JObject ToJson() => new()
    {
        ["resource_version"] = Resources,
        ["database_version"] = DataTables,
        ["archive"] = Archive,
        ["books"] = new JObject(Books.Select(book => new JProperty($"{book.Key}", book.Value))),
    };
}
