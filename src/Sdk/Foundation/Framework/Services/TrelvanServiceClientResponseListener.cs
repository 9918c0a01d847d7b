using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Framework;

public interface TrelvanServiceClientResponseListener
{
    void OnSuccess(JObject reply);

    void OnBusinessError(int businessErrorCode, JObject reply);

    /// <param name="failCode">1001 without a reply, 5001 for an unreadable one, else the reply's status.</param>
    void OnFail(int failCode);
}
