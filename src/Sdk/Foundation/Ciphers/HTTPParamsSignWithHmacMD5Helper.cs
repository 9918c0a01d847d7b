namespace Trelvan.SDK.Foundation;

public sealed class HTTPParamsSignWithHmacMD5Helper(string key) : HTTPParamsSignHelper
{
    public override string Sign(string rawData) => SignatureHelper.HamcMd5(rawData, key);
}
