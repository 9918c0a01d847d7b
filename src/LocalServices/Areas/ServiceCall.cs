using System.Globalization;

namespace Hushery.LocalServices;

/// <summary>A request as an area reads it: the fields of its query and form, checked.</summary>
internal sealed class ServiceCall(RecordedRequest request)
{
    private readonly OrderedDictionary<string, string> fields = request.Parameters;

    public RecordedRequest Request => request;

    public string Header(string name) => request.Header(name);

    /// <summary>Empty when the field is missing.</summary>
    public string Text(string name) => fields.GetValueOrDefault(name, "");

    /// <summary>Refuses the call when the field is missing or empty.</summary>
    public string Required(string name) => Text(name) is { Length: > 0 } text ? text : throw Refusal.BadField(name);

    /// <summary>Refuses the call when the field is missing, no whole number or out of range.</summary>
    public int Number(string name, int least = 0, int most = int.MaxValue) => Parse(name, Text(name), least, most);

    /// <summary>0 when the field is missing.</summary>
    public int OptionalNumber(string name, int most = int.MaxValue) => Text(name) == "" ? 0 : Number(name, 0, most);

    /// <summary>Numbers with commas between them.</summary>
    public int[] Numbers(string name) =>
        [.. Text(name).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(text => Parse(name, text, 0, int.MaxValue))];

    private static int Parse(string name, string text, int least, int most) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? number
            : throw Refusal.BadField(name);
}
