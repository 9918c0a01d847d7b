using System.Diagnostics.CodeAnalysis;
using Hushery.Engine;

/// <summary>What <see cref="SdkMgr"/> asks of its wrapper of an advertising network. Scripts may replace the settings.</summary>
[ScriptVisible]
public abstract class AdsSdkBase
{
    static AdsSdkBase() => ProcessState.Register(() => (appid, appKey, REWARDED_INSTANCE_ID) = (null, null, "0"));

    [AllowNull]
    public static string appid { get => field ?? AppSettings.Current.Marketing.CorvaneAppId; set; }

    [AllowNull]
    public static string appKey { get => field ?? AppSettings.Current.Marketing.CorvaneAppKey; set; }

    public static string REWARDED_INSTANCE_ID { get; set; } = "0";

    public virtual void Start() { }

    public virtual void OnAppPause(bool isPaused) { }

    public void initFail(string? message) => Log.Error("ads initFail:" + message);

    public void initSuccess() { }
}
