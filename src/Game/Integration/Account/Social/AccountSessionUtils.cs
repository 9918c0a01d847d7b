/*
 * Passes a login or a check of a session to TrelvanGameAccountService and turns the enum it
 * answers into a plain int for the listener. Both methods go through Try, which makes a new
 * service for each call.
 */
using Hushery.Engine;
using Trelvan.SDK.Modules.Account;

namespace TrelvanUtils;

/// <summary>Lets a developer try a session on the test server. A result is the number of a <see cref="TokenInValidType"/>.</summary>
[ScriptVisible]
public static class AccountSessionUtils
{
    public delegate void SetTokenResultListener(int result);

    public delegate void CheckTokenResultListener(int result);

    public static void SetToken(string trelvanId, string accessKey, SetTokenResultListener? listener) =>
        Try(service => service.SimulatorLogin(trelvanId, accessKey, result => listener?.Invoke((int)result)));

    public static void CheckToken(string trelvanId, string accessKey, CheckTokenResultListener? listener) =>
        Try(service => service.SimulatorCheck(trelvanId, accessKey, result => listener?.Invoke((int)result)));

    private static void Try(Action<TrelvanGameAccountService> call)
    {
        // An exception thrown while the call is being made ends here in the log, and the listener
        // hears nothing of it.
        try
        {
            call(new TrelvanGameAccountService());
        }
        catch (Exception e)
        {
            Log.Exception(e, nameof(AccountSessionUtils));
        }
    }
}
