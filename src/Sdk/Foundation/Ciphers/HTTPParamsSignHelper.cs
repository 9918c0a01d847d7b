namespace Trelvan.SDK.Foundation;

/// <summary>Signs a map of parameters in key order.</summary>
public abstract class HTTPParamsSignHelper
{
    public abstract string Sign(string rawData);

    public string SignByOrderAsc(IEnumerable<KeyValuePair<string, string>> parameters, bool isEncode) =>
        Sign(string.Join('&', SignedKeyOrder.Sort(parameters)
            .Select(x => x.Key + "=" + (isEncode ? URLEncodeHelper.EscapeData(x.Value, true) : x.Value))));
}
