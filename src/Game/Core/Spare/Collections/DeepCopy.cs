/*
 * Copies object graphs by reflection in two ways. ByMembers runs a parameterless constructor and
 * then copies properties and fields; ByFields runs no constructor and copies the fields of each
 * class in the hierarchy, with a table of finished copies. Both recurse, and both pass arrays to
 * CopyElements.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

internal static class DeepCopy
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static object? ByMembers(object? obj)
    {
        // Value types come back as they are, so an object referred to from inside a struct stays
        // shared with the source.
        if (obj is null or string or ValueType)
            return obj;
        if (obj is Array array)
            return CopyElements((Array)array.Clone(), ByMembers);

        var copy = Activator.CreateInstance(obj.GetType(), true)!;
        foreach (var property in obj.GetType().GetProperties(Members))
        {
            if (property.GetValue(obj) is { } value)
                property.SetValue(copy, ByMembers(value));
        }

        foreach (var field in obj.GetType().GetFields(Members))
            field.SetValue(copy, ByMembers(field.GetValue(obj)));
        return copy;
    }

    public static object? ByFields(object? obj, Dictionary<object, object> copies)
    {
        if (obj is null or string or Delegate or MemberInfo || obj.GetType().IsPrimitive)
            return obj;
        // What is referred to twice, or by itself, is copied once.
        if (copies.TryGetValue(obj, out var known))
            return known;

        if (obj is Array array)
            return CopyElements((Array)(copies[obj] = array.Clone()), element => ByFields(element, copies));

        // Entered in the table before its fields are filled, so a reference back to obj finds the
        // copy instead of recursing without end.
        var copy = copies[obj] = RuntimeHelpers.GetUninitializedObject(obj.GetType());
        // GetFields leaves out the private fields of base classes, so each level is asked for its
        // own.
        for (var type = obj.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Members | BindingFlags.DeclaredOnly))
                field.SetValue(copy, ByFields(field.GetValue(obj), copies));
        }

        return copy;
    }

    /// <summary>
    /// Expects a clone, whose elements are replaced in place.
    /// </summary>
    private static Array CopyElements(Array elements, Func<object?, object?> copy)
    {
        for (var i = 0; i < elements.Length; i++)
            elements.SetValue(copy(elements.GetValue(i)), i);
        return elements;
    }
}
