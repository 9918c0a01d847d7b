/*
 * Converts between JSON text and script tables for one environment. Make builds the module; Decode
 * pulls tokens from a reader and Encode walks a table, both by recursion. Two marks carry what a
 * plain table can't: Null stands for a JSON null, and arrayMark tells an empty array from an empty
 * object.
 */
using System.Globalization;
using System.Numerics;
using Hushery.Engine;
using Newtonsoft.Json;

/// <summary>The scripts' module "rapidjson": JSON text to tables and back.</summary>
internal sealed class JsonModule(IScriptEnvironment scripts)
{
    /// <summary>
    /// Holds in both directions. The outermost table is level 1, so 64 nested tables pass and the
    /// 65th fails, which also ends the walk through a table that holds itself.
    /// </summary>
    private const int MostLevels = 64;

    // A nil behind a good value would become one more argument in encode(decode(text)).
    private const string OneResult = """
        return function(decode)
            return function(text)
                local value, failure = decode(text)
                if failure then return nil, failure end
                return value
            end
        end
        """;

    /// <summary>
    /// Assigning nil to a table entry removes it, so null needs an object of its own: {"a":null}
    /// keeps its "a". Write knows it by its type.
    /// </summary>
    private static readonly object Null = new JsonNull();

    // The metatable of decoded arrays: an empty one would otherwise come back as an object.
    private readonly IScriptTable arrayMark = scripts.NewTable();

    /// <summary>
    /// A named delegate, because Func can't declare an out parameter. The error reaches the Lua
    /// wrapper as the second result.
    /// </summary>
    private delegate object? Decoder(string text, out string? error);

    public static IScriptTable Make(IScriptEnvironment scripts)
    {
        var json = new JsonModule(scripts);
        var module = scripts.NewTable();
        var wrap = (IScriptFunction)scripts.DoString(OneResult, "rapidjson")[0]!;
        module["decode"] = wrap.Call(scripts.NewFunction("rapidjson.decode", new Decoder(json.Decode)))[0];
        module["encode"] = scripts.NewFunction("rapidjson.encode", json.Encode);
        module["null"] = Null;
        return module;
    }

    private object? Decode(string text, out string? error)
    {
        error = null;
        // With date parsing on, a string that looks like a date would arrive as a DateTime, for
        // which Write has no case.
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None, MaxDepth = MostLevels };
        try
        {
            Advance(reader);
            var value = Read(reader);
            // One value is the whole text: anything behind it but white space is refused, even a
            // comment.
            return reader.Read() ? throw Unexpected(reader) : value;
        }
        catch (JsonException e)
        {
            error = e.Message;
            return null;
        }
    }

    /// <summary>
    /// An integer too large for long arrives as a BigInteger and becomes the nearest double:
    /// 18446744073709551615 turns into 18446744073709551616.
    /// </summary>
    private object Read(JsonTextReader reader) => reader.TokenType switch
    {
        JsonToken.StartObject => ReadObject(reader),
        JsonToken.StartArray => ReadArray(reader),
        JsonToken.Null => Null,
        JsonToken.Integer when reader.Value is BigInteger huge => (double)huge,
        JsonToken.Integer or JsonToken.Float or JsonToken.String or JsonToken.Boolean => reader.Value!,
        _ => throw Unexpected(reader),
    };

    private IScriptTable ReadObject(JsonTextReader reader)
    {
        var table = scripts.NewTable();
        while (Advance(reader) != JsonToken.EndObject)
        {
            // The name has to be taken before the next Advance, which replaces reader.Value. When
            // a name occurs twice the later value stays: {"a":1,"a":2} gives 2.
            var name = reader.TokenType == JsonToken.PropertyName ? reader.Value! : throw Unexpected(reader);
            Advance(reader);
            table.HandOver(name, Read(reader));
        }

        return table;
    }

    private IScriptTable ReadArray(JsonTextReader reader)
    {
        var table = scripts.NewTable();
        table.Metatable = arrayMark;
        for (var index = 1; Advance(reader) != JsonToken.EndArray; index++)
            table.HandOver(index, Read(reader));
        return table;
    }

    /// <summary>
    /// Turns the end of the text into an exception that Decode reports. An empty text fails here at
    /// its first token.
    /// </summary>
    private static JsonToken Advance(JsonTextReader reader) => reader.Read() ? reader.TokenType : throw new JsonException("The text ends too early.");

    private static JsonException Unexpected(JsonTextReader reader) =>
        new($"Unexpected {reader.TokenType} in line {reader.LineNumber}, position {reader.LinePosition}.");

    private string Encode(object? value)
    {
        var text = new StringWriter(CultureInfo.InvariantCulture);
        using var writer = new JsonTextWriter(text);
        Write(writer, value, 1);
        return text.ToString();
    }

    private void Write(JsonWriter writer, object? value, int level)
    {
        switch (value)
        {
            case null or JsonNull: writer.WriteNull(); break;
            // Has to stand before the general case for double, which would write NaN as a string.
            case double number when !double.IsFinite(number): throw new ArgumentException($"JSON has no number {number}.");
            case bool or int or long or double or string: writer.WriteValue(value); break;
            case IScriptTable when level > MostLevels: throw new ArgumentException($"The table holds itself, or has more than {MostLevels} levels.");
            case IScriptTable table: WriteTable(writer, table, level); break;
            default: throw new ArgumentException($"JSON can't hold {(value is IScriptFunction ? "a function" : "an object")}.");
        }
    }

    private void WriteTable(JsonWriter writer, IScriptTable table, int level)
    {
        var entries = table.ReadEntries();
        // Keys are distinct, so n integers between 1 and n must be exactly 1 to n. Keys 1 and 3
        // alone make an object, since 3 is more than the count of 2. An empty table is an array
        // only if it bears the mark of a decoded one.
        var isArray = entries.Count == 0 ? arrayMark.Equals(table.Metatable) : entries.All(entry => entry.Key is int index && index >= 1 && index <= entries.Count);
        if (isArray)
        {
            writer.WriteStartArray();
            foreach (var entry in entries.OrderBy(entry => (int)entry.Key))
                Write(writer, entry.Value, level + 1);
        }
        else
        {
            // A table's own order differs from run to run.
            writer.WriteStartObject();
            // Names are sorted as text, so 10 comes before 2.
            foreach (var (name, value) in entries.Select(entry => (Name: NameOf(entry.Key), entry.Value)).OrderBy(entry => entry.Name, StringComparer.Ordinal))
            {
                writer.WritePropertyName(name);
                Write(writer, value, level + 1);
            }
        }

        writer.WriteEnd();
    }

    private static string NameOf(object key) =>
        key is string or int or long or double ? Convert.ToString(key, CultureInfo.InvariantCulture)! : throw new ArgumentException("A key is neither text nor number.");

    private sealed class JsonNull
    {
        public override string ToString() => "null";
    }
}
