namespace Trelvan.SDK.Foundation;

/// <summary>Signs a map of parameters in key order.</summary>
public abstract class HTTPParamsSignHelper
{
    public abstract string Sign(string rawData);

    public string SignByOrderAsc(IEnumerable<KeyValuePair<string, string>> parameters, bool isEncode) =>
        Sign(string.Join('&', SignedKeyOrder.Sort(parameters)
            .Select(x => x.Key + "=" + (isEncode ? URLEncodeHelper.EscapeData(x.Value, true) : x.Value))));
}

public sealed class HTTPParamsSignWithMD5Helper : HTTPParamsSignHelper
{
    public override string Sign(string rawData) => MD5Helper.GetMd5String(rawData);
}

public sealed class HTTPParamsSignWithHmacMD5Helper(string key) : HTTPParamsSignHelper
{
    public override string Sign(string rawData) => SignatureHelper.HamcMd5(rawData, key);
}
