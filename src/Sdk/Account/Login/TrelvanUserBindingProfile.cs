using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>One login channel that is bound to an account.</summary>
[ScriptVisible]
public sealed class TrelvanUserBindingProfile
{
    private TrelvanLoginType type;
    private bool hasBound;
    private string? displayName, key;

    public TrelvanLoginType GetTypeValue() => type;

    public void SetTypeValue(TrelvanLoginType value) => type = value;

    public bool GetHasBound() => hasBound;

    public void SetHasBound(bool value) => hasBound = value;

    /// <summary>The label of the bound credential, if it has one.</summary>
    public string? GetDisplayName() => displayName;

    public void SetDisplayName(string? value) => displayName = value;

    /// <summary>For a guest the id of the device.</summary>
    public string? GetKey() => key;

    public void SetKey(string? value) => key = value;

    /// <summary>The binding in a reply's data; none when there is no data.</summary>
    public static TrelvanUserBindingProfile? Create(JObject reply)
    {
        if (reply["data"] is not JObject data) return null;
        var profile = new TrelvanUserBindingProfile { hasBound = true };
        try
        {
            profile.Fill(data);
        }
        catch (Exception e)
        {
            Log.Error("An account's binding can't be read: " + e.GetType().Name);
        }
        return profile;
    }

    /// <summary>Raises when the record can't be read.</summary>
    internal static TrelvanUserBindingProfile FromRecord(JObject record)
    {
        var profile = new TrelvanUserBindingProfile { hasBound = true };
        profile.Fill(record);
        return profile;
    }

    private void Fill(JObject record)
    {
        type = TrelvanLoginTypeHelper.GetLoginType((string?)record["type"]);
        key = (string?)record["key"];
        if ((string?)record["label"] is { Length: > 0 } label) displayName = label;
    }
}
