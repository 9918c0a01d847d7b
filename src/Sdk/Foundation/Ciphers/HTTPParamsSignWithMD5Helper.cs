namespace Trelvan.SDK.Foundation;

public sealed class HTTPParamsSignWithMD5Helper : HTTPParamsSignHelper
{
    public override string Sign(string rawData) => MD5Helper.GetMd5String(rawData);
}
