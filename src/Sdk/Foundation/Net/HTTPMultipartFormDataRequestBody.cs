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
        var files = (binaryDatas ?? new Dictionary<string, Dictionary<string, byte[]>>())
            .SelectMany(field => field.Value.Select(file => (Field: field.Key, Name: file.Key, Bytes: file.Value)))
            .Where(file => file.Bytes != null).ToList();
        HasFiles = files.Count > 0;
        if (!HasFiles)
        {
            var plain = new HTTPFormDataRequestBody(GetForm());
            (contentType, content) = (plain.GetContentType(), plain.GetBytes());
            return;
        }

        using var form = new MultipartFormDataContent();
        foreach (var (name, value) in GetForm()) form.Add(new StringContent(value), name);
        foreach (var (field, name, bytes) in files)
            form.Add(new ByteArrayContent(bytes) { Headers = { ContentType = new MediaTypeHeaderValue("application/octet-stream") } }, field, name);
        contentType = form.Headers.ContentType!.ToString();
        using var stream = new MemoryStream();
        form.CopyTo(stream, null, default);
        content = stream.ToArray();
    }

    /// <summary>Without any it goes out as a plain form.</summary>
    public bool HasFiles { get; }

    public override string GetContentType() => contentType;

    public override byte[] GetBytes() => content;
}
