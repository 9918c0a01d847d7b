using System.Net.Http.Headers;
using System.Text;

namespace Hushery.Engine;

/// <summary>A multipart form of text and file fields, in the order in which they were added.</summary>
public sealed class HttpForm
{
    private readonly string boundary = Guid.NewGuid().ToString("N");
    private readonly MemoryStream parts = new();

    public string ContentType => $"multipart/form-data; boundary={boundary}";

    public void AddField(string name, string value) => Add($"name=\"{Escape(name)}\"", Encoding.UTF8.GetBytes(value));

    /// <exception cref="FormatException">The content type is none.</exception>
    public void AddFile(string name, byte[] content, string fileName, string contentType = "application/octet-stream") =>
        Add($"name=\"{Escape(name)}\"; filename=\"{Escape(fileName)}\"\r\nContent-Type: {MediaTypeHeaderValue.Parse(contentType)}", content);

    public byte[] Encode() => [.. parts.ToArray(), .. Encoding.UTF8.GetBytes($"--{boundary}--\r\n")];

    private void Add(string description, byte[] content)
    {
        parts.Write(Encoding.UTF8.GetBytes($"--{boundary}\r\nContent-Disposition: form-data; {description}\r\n\r\n"));
        parts.Write(content);
        parts.Write("\r\n"u8);
    }

    // As browsers do it: a name must not end its quotes or its line.
    private static string Escape(string name) => name.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A");
}
