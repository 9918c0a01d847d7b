using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Support;

public delegate void TrelvanMurloShowResultDelegate(TrelvanError error);

/// <summary>Sets the device's support desk up and opens it. There is one until it is destroyed.</summary>
public sealed class TrelvanMurlodesk : AbstractBaseModule
{
    private static readonly ProcessWide<TrelvanMurlodesk?> instance = new(() => null);

    private readonly MurlodeskHelper helper;

    private TrelvanMurlodesk(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content) =>
        helper = new MurlodeskHelper(this.configuration, new AccountDefaultCompactProxy());

    public static TrelvanMurlodesk SharedInstance(TrelvanConfiguration? configuration, TrelvanContent? content) =>
        instance.Value ??= new TrelvanMurlodesk(configuration, content);

    /// <summary>The desk opens also when no web token came; the answer tells of that.</summary>
    public void ShowPanel(TrelvanMurloShowResultDelegate? showResultDelegate) => helper.ShowPanel(showResultDelegate);

    public override void Destroy()
    {
        if (instance.Value == this) instance.Value = null;
        helper.Destory();
    }

    public static class Error
    {
        public const string MURLO_ERROR_FOR_GET_SSOTOKEN = "360101", MURLO_ERROR_FOR_NOT_IMPLEMENTED = "360102";
    }
}
