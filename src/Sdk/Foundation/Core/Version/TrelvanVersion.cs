using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>The SDK's version in the three forms that services expect. Read from its resource on first use.</summary>
public sealed class TrelvanVersion
{
    private readonly Lazy<(string Product, string Codebase, string UserAgent)> forms;

    public TrelvanVersion() : this(() => TextResource.Load("Version") ?? throw new FileNotFoundException("Version Not Found."))
    {
    }

    internal TrelvanVersion(Func<string> text) => forms = new(() => FormsOf(text().Trim()));

    /// <summary>Reads the resource now, unless that has happened.</summary>
    public void Init() => _ = forms.Value;

    public string GenerateProduct() => forms.Value.Product;

    public string GenerateCodebase() => forms.Value.Codebase;

    public string GenerateUA() => forms.Value.UserAgent;

    public static bool IsPreRelease(string version) => version.Contains("alpha") || version.Contains("beta");

    // "a.b.c.d SUn": the build is d, or a.b.c once more when there is none; n is the service update.
    private static (string, string, string) FormsOf(string version)
    {
        if (IsPreRelease(version)) return (version, version, version);
        var fields = version.Split(' ');
        var numbers = fields[0].Split('.');
        if (numbers.Length < 3) throw new FormatException($"'{version}' is no version with three numbers.");
        var main = string.Join('.', numbers[..3]);
        var build = main + "+" + (numbers.Length > 3 ? numbers[3] : main);
        var update = fields.FirstOrDefault(x => x.Contains("SU"))?.Replace("SU", "");
        return string.IsNullOrEmpty(update)
            ? (version, build, build)
            : (version, $"{build} with SU{update}", $"{build} (with SU{update})");
    }
}
