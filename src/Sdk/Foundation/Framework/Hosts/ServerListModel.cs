using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Framework;

/// <summary>General: every start tries the whole list in order. PickOver: it begins with the host that worked last.</summary>
public enum SALRuleMode { General, PickOver }

/// <summary>The hosts of one kind of service, and the one that was found to work.</summary>
public sealed class ServerListModel(string persistentFileName)
{
    private readonly LocalStorage localStorage = new();
    private readonly List<string> sal = [];
    private SALRuleMode salRuleMode;
    private string? updatedAt;
    private string? pickPrefix;

    private string PickPrefixKey => persistentFileName + "_pick_prefix";

    private string ModeKey => persistentFileName + "_sal_rule_mode";

    private string UpdatedAtKey => persistentFileName + "_updated_at";

    public void SetSal(IEnumerable<string> prefixes)
    {
        sal.Clear();
        sal.AddRange(prefixes);
    }

    public void SetSalRuleMode(SALRuleMode mode) => salRuleMode = mode;

    public void SetUpdatedAt(string? value) => updatedAt = value;

    /// <summary>The hosts to try, in order. After a pick it is that host alone.</summary>
    public List<string> GetPickPrefix()
    {
        if (!string.IsNullOrEmpty(pickPrefix)) return [pickPrefix];
        // A list that has changed since the pick begins anew; without a stamp nobody can tell.
        var isSameList = updatedAt != null && localStorage.ReadString(UpdatedAtKey) == updatedAt;
        var first = salRuleMode == SALRuleMode.PickOver && isSameList ? sal.IndexOf(localStorage.ReadString(PickPrefixKey)) : 0;
        return first > 0 ? [.. sal[first..], .. sal[..first]] : [.. sal];
    }

    public void SetPickPrefix(string prefix)
    {
        pickPrefix = prefix;
        if (salRuleMode == SALRuleMode.PickOver) Store(prefix, nameof(SALRuleMode.PickOver), updatedAt);
        else if (localStorage.ReadString(ModeKey) == nameof(SALRuleMode.PickOver)) Store("", "", "");
    }

    private void Store(string prefix, string mode, string? stamp)
    {
        localStorage.WriteString(PickPrefixKey, prefix);
        localStorage.WriteString(ModeKey, mode);
        localStorage.WriteString(UpdatedAtKey, stamp);
    }
}
