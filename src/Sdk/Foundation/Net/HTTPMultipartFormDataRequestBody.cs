using System.Net.Http.Headers;

namespace Trelvan.SDK.Foundation;

/// <summary>Text fields with files beside them: field name to file name to bytes.</summary>
public sealed class HTTPMultipartFormDataRequestBody : HTTPRequestBody
{
    private readonly string contentType;
    private readonly byte[] content;

    public HTTPMultipartFormDataRequestBody(IReadOnlyDictionary<string, string>? parameters,
        IReadOnlyDictionary<string, Dictionary<string, byte[]>>? binaryDatas) : base(parameters)
    {
        using var form = new MultipartFormDataContent();
        foreach (var (name, value) in GetForm()) form.Add(new StringContent(value), name);
        foreach (var (name, files) in binaryDatas ?? new Dictionary<string, Dictionary<string, byte[]>>())
            foreach (var (fileName, bytes) in files)
                form.Add(new ByteArrayContent(bytes) { Headers = { ContentType = new MediaTypeHeaderValue("application/octet-stream") } }, name, fileName);
        contentType = form.Headers.ContentType!.ToString();
        using var stream = new MemoryStream();
        form.CopyTo(stream, null, default);
        content = stream.ToArray();
    }

    public override string GetContentType() => contentType;

    public override byte[] GetBytes() => content;
}
