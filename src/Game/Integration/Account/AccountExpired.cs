/// <summary>Keeps one action until an expired account has logged in again.</summary>
public class AccountExpired : Singleton<AccountExpired>
{
    private Action? action;

    public void AddAction(Action? newAction) => action = newAction;

    /// <summary>What the action itself adds is dropped as well.</summary>
    public void DoAction()
    {
        action?.Invoke();
        ClearAction();
    }

    public void ClearAction() => action = null;
}
