using Hushery.Engine;

/// <summary>Runs the SDK's start: configuration, login, payment.</summary>
public class InitFlowHelper
{
    public static string appconf_name = "server_config";

    /// <summary>The account that has logged in; empty until then.</summary>
    public static string _TrelvanId = "";

    static InitFlowHelper() => ProcessState.Register(() => _TrelvanId = "");
}
