/*
 * Parses one JSON file into a token tree and copies it by reflection into a new object of the type
 * asked for. The private Read picks by the wanted type how a token is taken, and ReadList and
 * ReadRecord call it again for what is nested. A token that doesn't fit goes to Refuse, which
 * tells of it with its line and gives null, so a field keeps its default and reading goes on.
 */
using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.Packer;

/// <summary>Reads JSON into records more strictly than the client does: there a misspelt key would quietly leave a default.</summary>
internal sealed class JsonSource(string file, Mistakes mistakes)
{
    /// <summary>What could be read; the rest is among the mistakes.</summary>
    public T Read<T>() where T : new()
    {
        try
        {
            // Otherwise Json.NET would turn texts that look like dates into date values, which
            // would then be refused as "a text".
            using var reader = new JsonTextReader(File.OpenText(file)) { DateParseHandling = DateParseHandling.None };
            var root = JToken.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
            // Reading on raises when anything but comments follows.
            while (reader.Read()) { }
            return (T?)Read(root, typeof(T)) ?? new T();
        }
        catch (JsonReaderException e)
        {
            // Broken syntax or a doubled key ends the parsing, so such a file tells of one mistake
            // only and gives a T of defaults.
            mistakes.Add(file, e.LineNumber, e.Message);
            return new T();
        }
    }

    private object? Read(JToken token, Type type)
    {
        // Whole numbers arrive as long, so the range is tested before the cast: 3000000000, 1.0
        // and null are all refused.
        if (type == typeof(int))
            return token is JValue { Value: long number and >= int.MinValue and <= int.MaxValue } ? (int)number : Refuse(token, "a whole number");
        if (type == typeof(string))
            return token is JValue { Value: string text } ? text : Refuse(token, "a text");
        if (type.IsAssignableTo(typeof(IList)))
            return token is JArray items ? ReadList(items, type) : Refuse(token, "a list");
        return token is JObject members ? ReadRecord(members, type) : Refuse(token, "an object");
    }

    private IList ReadList(JArray items, Type type)
    {
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items)
            if (Read(item, type.GenericTypeArguments[0]) is { } value)
                list.Add(value);
        return list;
    }

    private object ReadRecord(JObject members, Type type)
    {
        var record = Activator.CreateInstance(type)!;
        foreach (var member in members.Properties())
        {
            // GetField finds public fields only and minds the case of letters, so "Title" doesn't
            // fill a field "title".
            if (type.GetField(member.Name) is not { } field || field.IsDefined(typeof(JsonIgnoreAttribute), inherit: false))
                Fail(member, $"unknown key '{member.Name}'");
            else if (Read(member.Value, field.FieldType) is { } value)
                field.SetValue(record, value);
        }
        return record;
    }

    private object? Refuse(JToken token, string expected)
    {
        Fail(token, $"{(token.Path == "" ? "the file" : $"'{token.Path}'")} must be {expected}");
        return null;
    }

    private void Fail(IJsonLineInfo where, string message) => mistakes.Add(file, where.LineNumber, message);
}
