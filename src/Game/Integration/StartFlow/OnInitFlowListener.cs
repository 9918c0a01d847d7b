using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

/// <summary>The stages of the SDK's start.</summary>
public enum Stage
{
    INIT,
    APPCONF,
    LOGIN,
    PAYMENT,
}

/// <summary>Hears how the SDK's start goes on. Each callback may be left out.</summary>
public class OnInitFlowListener
{
    public Action<Stage, object?>? OnStageSuccess;
    public Action? OnSuccess;
    public Action<Stage, TrelvanError>? OnFailed;
    public Action? OnLoadGameDefaultConfig;
    public Action<TrelvanSession?>? OnSessionExpired;
    public Action? OnAccountNotAllowOperation;
}

/// <summary>Hears how safely the account is bound.</summary>
public class OnLoadUserAccountSafetyListener
{
    public Action<TrelvanUserProfile>? OnSuccess;
    public Action<TrelvanError>? OnFailed;
}
