/*
 * Checks how a recorded request splits a multipart body into texts, which join the query's
 * parameters, and files.
 */
using System.Text;

namespace Hushery.LocalServices.Tests;

public sealed class FormPartTests
{
    /// <summary>
    /// The file's content holds a line break and a zero byte, so a reader that stops at either
    /// would cut it short.
    /// </summary>
    private const string Body =
        "--b\r\nContent-Disposition: form-data; name=\"note\"\r\n\r\nnaïve\r\n"
        + "--b\r\nContent-Disposition: form-data; name=\"log\"; filename=\"a.zip\"\r\nContent-Type: application/zip\r\n\r\nPK\r\n\0\r\n--b--\r\n";

    [Fact]
    public void TextsBecomeParametersAndFilesStayWhole()
    {
        var request = Request(Body);
        Assert.Equal(["id=1", "note=naïve"], request.Parameters.Select(pair => $"{pair.Key}={pair.Value}"));
        var file = request.Parts[1];
        Assert.Equal(("log", "a.zip", "application/zip", "PK\r\n\0"), (file.Name, file.FileName, file.ContentType, file.Text));
    }

    /// <summary>
    /// Dropping 12 characters ends the body right after "PK", without the closing boundary. Even
    /// the first part, which is complete, must not be returned.
    /// </summary>
    [Fact]
    public void AFormThatBreaksOffHasNoParts() => Assert.Empty(Request(Body[..^12]).Parts);

    private static RecordedRequest Request(string body) =>
        new("POST", "/upload?id=1", new Dictionary<string, string> { ["Content-Type"] = "multipart/form-data; boundary=b" }, Encoding.UTF8.GetBytes(body));
}
