using System.Text;

namespace Trelvan.SDK.Foundation;

public sealed class HTTPFormDataRequestBody : HTTPRequestBody
{
    private readonly byte[] dataEncodeContent;

    public HTTPFormDataRequestBody(IReadOnlyDictionary<string, string>? parameters) : base(parameters) =>
        dataEncodeContent = Encoding.ASCII.GetBytes(string.Join('&',
            GetForm().Select(x => URLEncodeHelper.EscapeData(x.Key) + "=" + URLEncodeHelper.EscapeData(x.Value))));

    public override string GetContentType() => "application/x-www-form-urlencoded";

    public override byte[] GetBytes() => dataEncodeContent;
}
