using System.Globalization;

namespace Hushery.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record ProgramOptions(int? Frames = null, string? Picture = null)
{
    public const string Usage = """
        --frames N      ends after N frames and prints what a frame took
        --picture FILE  writes the window's last picture as PNG
        """;

    /// <summary>Throws an <see cref="ArgumentException"/> whose message can be shown.</summary>
    public static ProgramOptions Parse(string[] arguments)
    {
        var options = new ProgramOptions();
        for (int i = 0; i < arguments.Length; i += 2)
        {
            string? value = i + 1 < arguments.Length ? arguments[i + 1] : null;
            options = (arguments[i], value) switch
            {
                ("--frames", not null) when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out int frames) && frames > 0
                    => options with { Frames = frames },
                ("--picture", not null) => options with { Picture = value },
                _ => throw new ArgumentException($"Cannot use '{arguments[i]}{(value == null ? "" : " " + value)}'."),
            };
        }
        return options;
    }
}
