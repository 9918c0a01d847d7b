/*
 * Masks secrets in log text before Log stores it or hands it to sinks. One list of names feeds
 * both a quick substring search and the slower pattern, which runs only on texts where the search
 * finds a name.
 */
using System.Buffers;
using System.Text.RegularExpressions;

namespace Hushery.Engine;

/// <summary>Replaces the values of named fields ("token=...", "\"token\": \"...\"") by "***".</summary>
internal sealed class Redaction
{
    private static readonly string[] always =
    [
        "token", "password", "secret", "signature", "authorization", "email", "e-mail",
        "accesskey", "access-key", "access_key", "secretkey", "secret-key", "secret_key",
        "paymentkey", "payment-key", "payment_key", "privatekey", "private-key", "private_key",
        "apikey", "api-key", "api_key",
    ];

    private readonly string[] names;
    private readonly SearchValues<string> quick;
    private readonly Regex fields;

    public Redaction() : this(always) { }

    private Redaction(string[] names)
    {
        this.names = names;
        quick = SearchValues.Create(names, StringComparison.OrdinalIgnoreCase);
        // A name counts as a whole word or as the last word of a longer one: "sso_token", "purchaseToken". "&name" stands in addresses only.
        var name = string.Join('|', names.OrderByDescending(n => n.Length).Select(Regex.Escape));
        // A quoted value runs to its matching unescaped quote or to the end of the text, since Log
        // may have cut off the closing one. An unquoted value ends at a space or delimiter, but
        // takes a scheme word along: "authorization: Bearer abc" becomes "authorization: ***".
        fields = new Regex(
            $$"""
            (?<field> (?-i:(?<![A-Za-z0-9])|(?<=[a-z0-9])(?=[A-Z])|(?=&)) (?:{{name}}) (?<quote>\\*["'])?
                \]? \s*(?:=>|[:=])\s* (?:(?:\[|string\(\d+\))\s*)? )
            (?: (?<open>\\*["']) .*? (?<close>(?<!\\)\k<open>|\z) | (?:(?:Bearer|Basic)\s+)? [^\s&,;\]}"'\\]+ )
            """,
            RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.IgnorePatternWhitespace | RegexOptions.Singleline);
    }

    /// <summary>
    /// Leaves this instance unchanged, so a thread still applying it is not disturbed. Empty names
    /// are dropped because they would let the pattern match without any name.
    /// </summary>
    public Redaction With(IEnumerable<string> more) =>
        new([.. names.Union(more.Where(n => n.Length > 0), StringComparer.OrdinalIgnoreCase)]);

    public string Apply(string text) =>
        text.AsSpan().ContainsAny(quick) ? fields.Replace(text, "${field}${open}***${close}") : text;
}
