using Hushery.Engine;

/// <summary>Opens one fixed address for every link of a label.</summary>
[ScriptVisible]
public class JumpURL : Component
{
    [Setting(Required = true)] public LinkLabel hypertext = null!;
    [Setting] public string _url = "";

    public void OnClickLink(LinkLabel label, string link)
    {
        Log.Info("_url_url_url:" + _url);
        Device.OpenAddress(_url);
    }

    protected override void OnStart() => hypertext.LinkClicked += OnClickLink;
}
