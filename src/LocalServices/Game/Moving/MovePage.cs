/*
 * Builds the HTML that MoveArea answers with: Form for the first visit and for each refusal, Done
 * after a move. Path and Field also serve MoveArea's routes, so the form posts to where its code
 * is read.
 */
using System.Net;

namespace Hushery.LocalServices;

/// <summary>The web page on which a player enters the code.</summary>
internal static class MovePage
{
    public const string Path = "/event/semigration/index", Field = "code";

    /// <summary>
    /// A refused code is put back into the field for correction, encoded because it is whatever was
    /// typed.
    /// </summary>
    public static ServiceReply Form(string refusal = "", string code = "") =>
        WebPage.Of(
            "Move your stories",
            $"""
            <p>Enter the code that Hushery shows. Your progress, keys and diamonds then move into the account on that device.</p>
            {(refusal == "" ? "" : $"<p role=\"alert\">{WebUtility.HtmlEncode(refusal)}</p>")}
            <form method="post" action="{Path}">
            <label>Your code <input name="{Field}" value="{WebUtility.HtmlEncode(code)}" autocomplete="off" spellcheck="false" required autofocus></label>
            <button>Move</button>
            </form>
            """);

    public static ServiceReply Done(string nickname) =>
        WebPage.Of("Your stories have moved", $"<p>{WebUtility.HtmlEncode(nickname)} now belongs to your account. Start Hushery again to read on.</p>");
}
