using System.Globalization;
using System.Reflection;
using ProtoBuf;

namespace Hushery.Packer;

/// <summary>A table as text: a row on each line, its fields in the order of their numbers, with a tab between.</summary>
internal static class TextTable
{
    /// <summary>The rows of the right shape, each with its line.</summary>
    public static IEnumerable<(T Row, int Line)> Read<T>(string file, Mistakes mistakes) where T : class, new()
    {
        var fields = typeof(T).GetFields().OrderBy(field => field.GetCustomAttribute<ProtoMemberAttribute>()!.Tag).ToArray();
        foreach (var (index, line) in (SourceText.ReadLines(file, mistakes) ?? []).Index())
        {
            if (line is "" or ['#', ..])
                continue;
            var row = new T();
            if (Fill(row, fields, line.Split('\t')) is { } wrong)
                mistakes.Add(file, index + 1, wrong);
            else
                yield return (row, index + 1);
        }
    }

    /// <summary>Answers what is wrong with the columns, or null.</summary>
    private static string? Fill(object row, FieldInfo[] fields, string[] columns)
    {
        if (columns.Length != fields.Length)
            return $"{columns.Length} columns instead of {fields.Length} ({string.Join(", ", fields.Select(field => field.Name))}), with a tab between";
        foreach (var (field, text) in fields.Zip(columns))
        {
            if (field.FieldType == typeof(string))
                field.SetValue(row, text.Replace("\\n", "\n"));
            else if (int.TryParse(text, CultureInfo.InvariantCulture, out var number))
                field.SetValue(row, number);
            else
                return $"'{text}' is no number, as {field.Name} must be";
        }
        return null;
    }
}
