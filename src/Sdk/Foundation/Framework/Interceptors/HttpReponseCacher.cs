using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>Text replies on disk, one file for each address, with a digest that shows damage.</summary>
public sealed class HttpReponseCacher(string cachePath)
{
    public void CacheHttpResponse(string url, string eTag, string responseData)
    {
        var id = MD5Helper.GetMd5String(url);
        try
        {
            Files.WriteText(Path.Join(cachePath, id), new JObject
            {
                ["etag_" + id] = Sendable(eTag),
                ["md5_" + id] = MD5Helper.GetMd5String(responseData),
                ["response_" + id] = responseData,
            }.ToSimpleString());
        }
        catch (Exception e)
        {
            Log.Exception(e, "A reply can't be stored");
        }
    }

    /// <summary>"" when nothing is stored, or when the stored text is damaged.</summary>
    public string ReadETagFromCache(string url) => Read(url, (record, id) =>
        MD5Helper.GetMd5String((string?)record["response_" + id]) == (string?)record["md5_" + id] ? Sendable((string?)record["etag_" + id]) : null);

    public string ReadResponseFromCache(string url) => Read(url, (record, id) => (string?)record["response_" + id]);

    // A tag that no request header can hold would have every later request to its address refused.
    private static string Sendable(string? eTag) => eTag != null && HttpRequest.IsHeaderValue(eTag) ? eTag : "";

    private string Read(string url, Func<JObject, string, string?> read)
    {
        var id = MD5Helper.GetMd5String(url);
        var file = Path.Join(cachePath, id);
        try
        {
            return Files.Exists(file) ? read(Json.ParseObject(Files.ReadText(file)), id) ?? "" : "";
        }
        catch (Exception e)
        {
            Log.Error("A stored reply can't be read: " + e.GetType().Name);
            return "";
        }
    }
}
