using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Turns a service's result into the operation's answer: its own error, or what was read from the reply.</summary>
internal class AccountListener<T>(AccountOperation operation, Func<JObject, T> read, Action<TrelvanError, T?> answer) : ServiceBaseListener
{
    protected override void OnExceptionOccurred(TrelvanError error) => answer(
        error.IsNone() && operation.IsEmptyUnreadable ? Unreadable() : TrelvanError.Instantiated(error, operation.CodeMap, operation.Unmapped),
        default);

    protected override void OnBusinessError(int errorCode, JObject response) =>
        answer(TrelvanError.Instantiated(operation.Refused, "20", errorCode), default);

    protected override void OnSuccess(JObject response) => answer(TrelvanError.NoneError(), read(response));

    protected override void OnSysException(Exception exception) => answer(Unreadable(), default);

    private TrelvanError Unreadable() => TrelvanError.Instantiated(operation.Unreadable, "10", 5001);
}
