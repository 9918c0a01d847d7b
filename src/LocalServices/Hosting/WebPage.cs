/*
 * Puts a title and a body into one styled HTML page and returns it as a UTF-8 reply that browsers
 * are told not to store, so a reopened page is asked for anew. Neither text is encoded here, so a
 * caller has to encode plain text first. The title is used for the browser's tab as well as the
 * heading, and markup in it would show as text in the tab.
 */
namespace Hushery.LocalServices;

/// <summary>The frame of the pages that a player opens in the browser.</summary>
internal static class WebPage
{
    /// <summary>
    /// Kept out of the page's interpolated string, where the single braces of CSS would be taken
    /// for placeholders.
    /// </summary>
    private const string Style =
        """
        body { margin: 0; padding: 48px 16px; background: #f2f3f5; color: #1c1f23; font: 17px/1.5 system-ui, sans-serif; }
        main { max-width: 400px; margin: auto; padding: 32px; border-radius: 16px; background: #fff; }
        h1 { margin: 8px 0; font-size: 26px; }
        small { color: #565c64; }
        label { font-weight: 600; }
        input, button { box-sizing: border-box; width: 100%; margin-top: 8px; padding: 12px; border-radius: 8px; font: inherit; }
        input { border: 1px solid #8a9099; letter-spacing: 2px; text-transform: uppercase; }
        button { margin-top: 16px; border: 0; background: #1a62d6; color: #fff; font-weight: 600; cursor: pointer; }
        [role=alert] { padding: 12px; border-radius: 8px; background: #fdecea; color: #8c1d18; }
        """;

    /// <summary>Both texts are HTML.</summary>
    public static ServiceReply Of(string title, string body) =>
        ServiceReply.Text(
            $"""
            <!doctype html>
            <html lang="en">
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width, initial-scale=1">
            <title>{title}</title>
            <style>{Style}</style>
            <main>
            <small>Test page of Hushery's local services</small>
            <h1>{title}</h1>
            {body}
            </main>
            </html>
            """,
            "text/html; charset=utf-8") with { Headers = [("Cache-Control", "no-store")] };
}
