public static partial class Utility
{
    /// <summary>Makes new objects with their default constructors and fills in copies of all properties and fields.</summary>
    public static T? DeepCopyByReflection<T>(T? obj) => (T?)DeepCopy.ByMembers(obj);

    /// <summary>Copies everything that the object refers to, as it is.</summary>
    public static T? DeepCopyBySerialization<T>(T? obj) => (T?)DeepCopy.ByFields(obj, new(ReferenceEqualityComparer.Instance));
}
