/*
 * Copies objects by reflection in two ways. ByMembers builds each object with its parameterless
 * constructor, then copies properties and fields; it keeps no record of visited objects, so it is
 * for data without cycles. ByFields runs no constructor, copies the fields of the whole type
 * hierarchy and records each object in the caller's dictionary.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

internal static class DeepCopy
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static object? ByMembers(object? obj)
    {
        // Structs are returned as they are, so objects they refer to stay shared; ByFields goes
        // into them.
        if (obj is null or string or ValueType)
            return obj;
        if (obj is Array array)
            return CopyElements(array, ByMembers);

        object copy = Activator.CreateInstance(obj.GetType(), true)!;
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
        // An object that is referred to twice, or by itself, is copied once.
        if (copies.TryGetValue(obj, out object? known))
            return known;
        if (obj is Array array)
            return copies[obj] = CopyElements(array, element => ByFields(element, copies));

        object copy = RuntimeHelpers.GetUninitializedObject(obj.GetType());
        // Recorded before its fields are read, so an object that leads back to itself finds this
        // copy.
        copies[obj] = copy;
        // Reflection on a derived type leaves out the private fields of its bases, so each level
        // is asked for its own.
        for (var type = obj.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Members | BindingFlags.DeclaredOnly))
                field.SetValue(copy, ByFields(field.GetValue(obj), copies));
        }

        return copy;
    }

    private static Array CopyElements(Array array, Func<object?, object?> copy)
    {
        var copies = (Array)array.Clone();
        for (int i = 0; i < array.Length; i++)
            copies.SetValue(copy(array.GetValue(i)), i);
        return copies;
    }
}
