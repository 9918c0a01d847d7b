using System.Net.Http.Headers;
using System.Text;

namespace Trelvan.SDK.Foundation;

/// <summary>A form to send. Its bytes are made once, so that what is signed is what is sent.</summary>
public abstract class HTTPRequestBody
{
    private readonly Dictionary<string, string> parameters = [];

    protected HTTPRequestBody(IReadOnlyDictionary<string, string>? fields)
    {
        foreach (var (name, value) in fields ?? new Dictionary<string, string>())
        {
            if (value == null) UniformLogger.Warn(GetType().Name, $"param {name} is null,make sure param is valid!");
            // Empty fields are not sent, so they must not be signed either.
            else if (value.Length > 0) parameters[name] = value;
        }
    }

    /// <summary>The text fields that are sent.</summary>
    public Dictionary<string, string> GetForm() => parameters;

    public abstract string GetContentType();

    public abstract byte[] GetBytes();
}

public sealed class HTTPFormDataRequestBody : HTTPRequestBody
{
    private readonly byte[] dataEncodeContent;

    public HTTPFormDataRequestBody(IReadOnlyDictionary<string, string>? parameters) : base(parameters) =>
        dataEncodeContent = Encoding.ASCII.GetBytes(string.Join('&',
            GetForm().Select(x => URLEncodeHelper.EscapeData(x.Key) + "=" + URLEncodeHelper.EscapeData(x.Value))));

    public override string GetContentType() => "application/x-www-form-urlencoded";

    public override byte[] GetBytes() => dataEncodeContent;
}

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
