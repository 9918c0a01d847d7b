using System.Collections.Concurrent;
using System.Reflection;

namespace Hushery.Engine;

/// <summary>The settings of a type, base classes first. Made once for each type; loading, copying and script access share it.</summary>
public sealed class SettingList
{
    private static readonly ConcurrentDictionary<Type, SettingList> Known = new();

    private readonly Dictionary<string, Setting> byName = new(StringComparer.OrdinalIgnoreCase);

    private SettingList(Type type)
    {
        var chain = new Stack<Type>();
        for (var t = type; t != null && t != typeof(object); t = t.BaseType)
            chain.Push(t);
        var all = new List<Setting>();
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        foreach (var t in chain)
            foreach (var member in t.GetMembers(own))
                if (member.GetCustomAttribute<SettingAttribute>() is { } mark)
                {
                    var setting = new Setting(member, mark.Required);
                    // A member that an inheriting class declares anew takes its predecessor's place.
                    all.RemoveAll(other => other.Name == setting.Name);
                    all.Add(setting);
                    byName[setting.Name] = setting;
                }
        All = [.. all];
    }

    public Setting[] All { get; }

    public static SettingList For(Type type) => Known.GetOrAdd(type, static t => new SettingList(t));

    /// <summary>Finds a setting whatever its letter case.</summary>
    public Setting? Find(string name) => byName.GetValueOrDefault(name);
}
