/*
 * Converts records, lists and colours to JSON and back through JsonHelper, and reads nested maps
 * through JSONUtil. The tests fix how values are written, and what a bad or missing value turns
 * into without spoiling its neighbours. Row is the record most of them share.
 */
using Newtonsoft.Json;

namespace Hushery.Game.Tests.Core;

public class JsonHelperTests : CoreTest
{
    public class Row
    {
        /// <summary>
        /// Starts at -1 so that a number left alone can be told from one set to 0.
        /// </summary>
        public int n = -1;
        public bool b;
        public string? t;
        public DateTime d;
    }

    [Fact]
    public void ARecordTravelsAsTextsAndWithoutNulls()
    {
        // The text t stays null here, so its key must be missing from the JSON.
        var row = new Row { n = 5, b = true, d = new DateTime(2024, 3, 1, 9, 5, 0) };

        var json = JsonHelper.ObjectToJson(row);

        Assert.Equal("""{"n":"5","b":"True","d":"2024-03-01 09:05:00"}""", json);
        Assert.Equivalent(row, JsonHelper.JsonToObject<Row>(json));
    }

    [Theory]
    [InlineData("""{"n":7}""", 7)]
    [InlineData("""{"n":"7"}""", 7)]
    [InlineData("""{"n":"seven"}""", -1)]
    [InlineData("""{"n":null}""", -1)]
    [InlineData("""{"n":{"n":3}}""", -1)]
    public void ABadNumberCostsOnlyItself(string json, int expected)
    {
        // Cuts the last brace and adds another field behind the number. Reading that field shows
        // that a bad number did not stop the rest, and its date-like text must not be reformatted.
        var row = JsonHelper.JsonToObject<Row>(json[..^1] + ""","t":"2024-03-01T09:05:00"}""")!;

        Assert.Equal(expected, row.n);
        Assert.Equal("2024-03-01T09:05:00", row.t);
    }

    [Fact]
    public void ListsKeepTheirPlaces()
    {
        Assert.Equal(["a", ""], JsonHelper.JsonToObject<List<string>>("""["a",null]"""));
        // "x" becomes 0 instead of being dropped, which keeps 3 at index 2.
        Assert.Equal([1, 0, 3], JsonHelper.JsonToObject<List<int>>("""[1,"x","3"]"""));
    }

    /// <summary>
    /// A null message counts as present and becomes an empty text, but a missing one makes the
    /// whole head null, as does text after the closing brace.
    /// </summary>
    [Theory]
    [InlineData("""{"code":200,"msg":"ok","data":{"code":1}}""", 200, "ok")]
    [InlineData("""{"code":"200","msg":null}""", 200, "")]
    [InlineData("""{"code":200,"msg":"2024-03-01T09:05:00Z"}""", 200, "2024-03-01T09:05:00Z")]
    [InlineData("""{"code":200}""", null, null)]
    [InlineData("""{"code":200,"msg":""} <html>""", null, null)]
    [InlineData("no json", null, null)]
    [InlineData(null, null, null)]
    public void TheHeadOfAReplyNeedsCodeAndMessage(string? json, int? code, string? msg)
    {
        var head = JsonHelper.JsonToJObject(json);

        Assert.Equal(code, head?.code);
        Assert.Equal(msg, head?.msg);
    }

    [Fact]
    public void ColoursAndFractionsComeBackEqual()
    {
        var color = new Engine.Color(0.1f, 0.2f, 0.3f, 0.4f);

        Assert.Equal("""{"a":0.4,"r":0.1,"g":0.2,"b":0.3}""", JsonHelper.ObjectToJson(color));
        Assert.Equal(color, JsonHelper.JsonToObject<Engine.Color>(JsonHelper.ObjectToJson(color)));
        // As a double, 0.1 + 0.2 is 0.30000000000000004, yet it must be written as 0.3. Numbers in
        // an object array become texts, while those of a colour stay numbers.
        Assert.Equal("""["0.1","0.3"]""", JsonHelper.ObjectToJson(new object[] { 0.1f, 0.1 + 0.2 }));
    }

    [Fact]
    public void ConversionsAddNothingToTheSharedSettings()
    {
        // A converter added with each conversion would make the shared list grow, which the count
        // of 4 afterwards rules out.
        for (var i = 0; i < 1000; i++)
            JsonHelper.JsonToObject<Row>(JsonHelper.ObjectToJson(new Row()));

        Assert.Equal(4, JsonConvert.DefaultSettings!().Converters.Count);
    }

    [Fact]
    public void APathOfKeysEndsAtTheFirstPlainValue()
    {
        var map = new Dictionary<string, object?> { ["n"] = 5L, ["m"] = new Dictionary<string, object?> { ["t"] = "text" } };

        // The value 5 is found at "n", so "b" is not looked up.
        Assert.Equal("5", JSONUtil.readString(map, "n", "b"));
        Assert.Equal("text", JSONUtil.readString(map, "m", "t"));
        // This path ends at a map, not a plain value, and so gives null.
        Assert.Null(JSONUtil.readString(map, "m"));
        Assert.Equal(9, JSONUtil.readInt(9, map, "missing"));
    }
}
