/*
 * Filters reflection down to the members that scripts may reach. Find looks a name up and keeps
 * what Shows lets through; Shows first drops kinds of members that can't be used, then judges by
 * the class that introduced the member. CanWrite separately tells whether a field or property can
 * be assigned.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Hushery.Engine;

/// <summary>Decides which members scripts see. Every way from a script into C# by name leads through here.</summary>
internal static class Visibility
{
    private static readonly HashSet<string> ofCollections =
        ["Count", "Length", "Add", "Insert", "Remove", "RemoveAt", "Clear", "Contains", "IndexOf", "ContainsKey", "TryGetValue"];

    /// <summary>The visible members of that name, those of the most derived class first.</summary>
    public static MemberInfo[] Find(Type type, string name, bool isStatic, BindingFlags more = default)
    {
        // Reflection reads a star as "any ending".
        if (name.EndsWith('*') || (isStatic && !ScriptTypes.IsRegistered(type)))
            return [];
        // FlattenHierarchy is needed for static members of base classes, which reflection
        // otherwise leaves out.
        var flags = BindingFlags.Public | BindingFlags.FlattenHierarchy | (isStatic ? BindingFlags.Static : BindingFlags.Instance) | more;
        return [.. type.GetMember(name, flags).Where(member => Shows(type, member, isStatic)).OrderByDescending(member => Depth(member.DeclaringType))];
    }

    /// <summary>
    /// Constants, readonly fields and properties without a public setter can't be written. An init
    /// accessor looks like a setter to reflection and is known only by the IsExternalInit modifier
    /// on its return parameter.
    /// </summary>
    public static bool CanWrite(MemberInfo member) => member switch
    {
        FieldInfo field => !field.IsInitOnly && !field.IsLiteral,
        PropertyInfo property => property.GetSetMethod() is { } setter && !setter.ReturnParameter.GetRequiredCustomModifiers().Contains(typeof(IsExternalInit)),
        _ => false,
    };

    private static bool Shows(Type type, MemberInfo member, bool isStatic)
    {
        if (type.IsAssignableTo(typeof(Delegate)) || !IsOfUse(member, isStatic))
            return false;
        var origin = Origin(member);
        // Overrides count as object's too, so ToString shows on any class that gets this far,
        // while GetType, Equals and GetHashCode stay hidden.
        if (origin == typeof(object))
            return member.Name == nameof(ToString);
        // With a registered class on the way, everything usable shows. Without one, a member needs
        // an origin that passes IsOfGame, and must be a field, a property or marked ScriptVisible.
        if (ScriptTypes.IsOfGame(origin) || origin.Assembly == typeof(Visibility).Assembly || ScriptTypes.IsRegistered(origin))
            return IsRegisteredUpTo(type, origin)
                || ((member is FieldInfo or PropertyInfo || member.IsDefined(typeof(ScriptVisibleAttribute))) && ScriptTypes.IsOfGame(origin));
        // What comes from other libraries shows only as one of the listed instance members, on a
        // type that has a collection shape.
        return !isStatic && ofCollections.Contains(member.Name) && CollectionShape.Of(type) != null;
    }

    /// <summary>
    /// Events and indexers are reached through their accessors, such as add_Changed or get_Item. A
    /// plain get_Name is refused, since the property itself is found.
    /// </summary>
    private static bool IsOfUse(MemberInfo member, bool isStatic) => member switch
    {
        FieldInfo field => Conversion.Exists(field.FieldType),
        PropertyInfo property => property.GetIndexParameters() is [] && Conversion.Exists(property.PropertyType),
        MethodInfo { IsSpecialName: true } method => method.Name.Split('_') is ["add" or "remove", ..] or [_, "Item"],
        // The vectors' "LoadUnsafe" reads memory at will.
        MethodInfo method => !method.Name.EndsWith("Unsafe", StringComparison.Ordinal) || ScriptTypes.IsOfGame(method.DeclaringType!),
        Type nested => isStatic && !nested.ContainsGenericParameters,
        _ => false,
    };

    /// <summary>The class that brought the member in; an override belongs to the base.</summary>
    private static Type Origin(MemberInfo member) =>
        (((member as PropertyInfo)?.GetGetMethod() ?? member as MethodInfo)?.GetBaseDefinition() ?? member).DeclaringType!;

    private static bool IsRegisteredUpTo(Type type, Type origin)
    {
        // The walk includes the origin and stops above it: for C : B : A and a member of A,
        // registering any of the three is enough, but registering a base of A is not.
        for (var at = type; at != null && at != origin.BaseType; at = at.BaseType)
        {
            if (ScriptTypes.IsRegistered(at))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Object has depth 1 and each derived class one more, so descending order puts the most
    /// derived first.
    /// </summary>
    private static int Depth(Type? type) => type == null ? 0 : 1 + Depth(type.BaseType);
}
