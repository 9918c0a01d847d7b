/*
 * Holds the values of one configuration behind plain getters and setters, without checking or
 * parsing them. AppConfInternal fills them from header and body and copies them into the objects
 * meant for the game.
 */
namespace Trelvan.SDK.Modules.AppConf;

/// <summary>
/// Remote comes first and is therefore the source until another is set.
/// </summary>
public enum TrelvanAppSource { Remote, Local, Rescue }

/// <summary>A remote configuration as the game gets it: the raw JSON and where it came from.</summary>
public class TrelvanAppConf
{
    /// <summary>
    /// Texts start empty, so a getter called before its setter gives "" and not null. Here headers
    /// is the value of the one configuration header.
    /// </summary>
    private string rawString = "", updateAt = "", clientIP = "", protocolNumber = "", node = "", headers = "";
    private TrelvanAppSource source;
    private int id;

    public int GetId() => id;

    public void SetId(int value) => id = value;

    public string GetUpdateAt() => updateAt;

    public void SetUpdateAt(string value) => updateAt = value;

    public string GetRawString() => rawString;

    public void SetRawString(string value) => rawString = value;

    public string GetHeaders() => headers;

    public void SetHeaders(string value) => headers = value;

    public TrelvanAppSource GetSource() => source;

    public void SetSource(TrelvanAppSource value) => source = value;

    public string GetClientIp() => clientIP;

    public void SetClientIp(string value) => clientIP = value;

    public string GetProtocolNumber() => protocolNumber;

    public void SetProtocolNumber(string value) => protocolNumber = value;

    public string GetNode() => node;

    public void SetNode(string value) => node = value;
}
