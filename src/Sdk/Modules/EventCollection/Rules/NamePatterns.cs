using System.Text.RegularExpressions;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>A server's patterns for the names of unwanted events. One that is invalid or too slow is dropped for good.</summary>
internal sealed class NamePatterns(string[] texts)
{
    // They are tried on the main thread, at every event.
    private static readonly TimeSpan TimeLimit = TimeSpan.FromMilliseconds(50);

    private List<Regex>? patterns;

    public bool IsEmpty => texts.Length == 0;

    /// <summary>Whether a pattern finds at least one character of the name.</summary>
    public bool Matches(string name)
    {
        if (IsEmpty) return false;
        patterns ??= [.. texts.Select(Compile).OfType<Regex>()];
        for (var i = 0; i < patterns.Count; i++)
        {
            try
            {
                foreach (var match in patterns[i].EnumerateMatches(name))
                    if (match.Length > 0) return true;
            }
            catch (RegexMatchTimeoutException)
            {
                Log.Error($"The event pattern '{patterns[i]}' is too slow.");
                patterns.RemoveAt(i--);
            }
        }
        return false;
    }

    public override string ToString() => string.Join(", ", texts);

    private static Regex? Compile(string text)
    {
        try
        {
            return new Regex(text, RegexOptions.CultureInvariant, TimeLimit);
        }
        catch (ArgumentException)
        {
            Log.Error($"The event pattern '{text}' is invalid.");
            return null;
        }
    }
}
