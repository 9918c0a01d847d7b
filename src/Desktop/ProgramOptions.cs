/*
 * Turns the command line into one immutable record, or throws a StartException at the first
 * argument that it can't use. Parse walks the arguments once and lets small helpers check the
 * values that have rules of their own. Each refusal carries the code WrongUse, and those made by
 * Misuse show the usage text as well.
 */
using System.Globalization;
using System.Web;
using Hushery.LocalServices;

namespace Hushery.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record ProgramOptions(int? Frames = null, string? Picture = null, Scenario? Scenario = null, bool IsVerbose = false)
{
    private const int WrongUse = 2, LongestLink = 2048;

    /// <summary>
    /// Nothing ties this text to the arms in Parse: a new option has to be entered in both.
    /// </summary>
    public const string Usage = """
        --frames N       ends after N frames and prints what a frame took
        --picture FILE   writes the window's last picture as PNG
        --scenario NAME  starts with local services in a certain state
        --keep           takes up the scenario's data where its last run left them
        --device NAME    is another phone, with data of its own and the same local services
        --link TEXT      starts as if this link had been followed
        --verbose        prints the log in the terminal too
        --help           prints these options
        """;

    /// <summary>
    /// Parsing goes on after --help, so a wrong argument behind it still throws.
    /// </summary>
    public bool AsksForHelp { get; init; }

    public string? Device { get; init; }

    public bool KeepsData { get; init; }

    /// <summary>
    /// Empty only when no link was given, as Parse refuses an empty one.
    /// </summary>
    public string Link { get; init; } = "";

    public static ProgramOptions Parse(string[] arguments)
    {
        var options = new ProgramOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            // The three switches take no value; any other name takes the next argument, whatever
            // it looks like. "--frames --verbose" therefore fails with "--verbose" as the value,
            // and a last "--frames" gets null, which no arm but the final one accepts.
            var value = name is not ("--verbose" or "--keep" or "--help") && i + 1 < arguments.Length ? arguments[++i] : null;
            // Each arm copies the record, so the last of a repeated option wins. NumberStyles.None
            // admits digits alone: "+5", "-5" and " 5" are refused like 0.
            options = (name, value) switch
            {
                ("--help", _) => options with { AsksForHelp = true },
                ("--verbose", _) => options with { IsVerbose = true },
                ("--keep", _) => options with { KeepsData = true },
                ("--device", not null) => options with { Device = DeviceName(value) },
                ("--link", not null) => options with { Link = CheckedLink(value) },
                ("--frames", not null) when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var frames) && frames > 0
                    => options with { Frames = frames },
                ("--picture", not null) => options with { Picture = value },
                ("--scenario", not null) => options with { Scenario = FindScenario(value) },
                _ => throw Misuse($"Cannot use '{name}{(value == null ? "" : " " + value)}'."),
            };
        }
        return options;
    }

    // It becomes a folder's name.
    private static string DeviceName(string name) => name is [not '-', ..] && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-')
        ? name
        : throw Wrong($"'{name}' is no name for a device: use letters, digits and \"-\".");

    // Its values are decoded like this before they are logged.
    private static string CheckedLink(string link) => link.Length is > 0 and <= LongestLink && !HttpUtility.UrlDecode(link).Any(char.IsControl)
        ? link
        : throw Misuse($"A link has 1 to {LongestLink} characters, and no control character.");

    /// <summary>
    /// An unknown name is answered with the list of scenarios in place of the usage text.
    /// </summary>
    private static Scenario FindScenario(string name) => Scenario.Find(name)
        ?? throw Wrong($"There is no scenario '{name}'. These are known:\n{string.Join('\n', Scenario.All.Select(known => $"  {known.Name,-20} {known.About}"))}");

    private static StartException Misuse(string message) => Wrong(message + "\n" + Usage);

    private static StartException Wrong(string message) => new(message, WrongUse);
}
