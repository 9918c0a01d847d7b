/*
 * Reads and writes one marked field or property by reflection, so that callers can treat both
 * kinds alike.
 */
using System.Reflection;

namespace Hushery.Engine;

/// <summary>One member marked with <see cref="SettingAttribute"/>.</summary>
public sealed class Setting
{
    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    internal Setting(MemberInfo member, bool required)
    {
        // The attribute allows fields and properties only, so one of these two is set and the
        // other null. Type, Get and Set test field first and rely on property otherwise.
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
        Type = field?.FieldType ?? property!.PropertyType;
        Required = required;
    }

    public string Name { get; }
    public Type Type { get; }
    public bool Required { get; }

    public object? Get(object owner) => field != null ? field.GetValue(owner) : property!.GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (field != null)
            field.SetValue(owner, value);
        else
            property!.SetValue(owner, value);
    }
}
