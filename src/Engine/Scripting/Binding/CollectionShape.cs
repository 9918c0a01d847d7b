using System.Collections;
using System.Collections.Concurrent;

namespace Hushery.Engine;

/// <summary>What a collection holds: values, and for a map their keys.</summary>
internal sealed record CollectionShape(Type? Key, Type Value)
{
    private static readonly ConcurrentDictionary<Type, CollectionShape?> known = new();

    /// <summary>Null for what is no array, list, map or set.</summary>
    public static CollectionShape? Of(Type type) => known.GetOrAdd(type, static type =>
        type.IsAssignableTo(typeof(IDictionary))
            ? Arguments(type, typeof(IReadOnlyDictionary<,>)) is [var key, var value] ? new(key, value) : new(typeof(object), typeof(object))
            : Arguments(type, typeof(IReadOnlyCollection<>)) is [var element] ? new(null, element) : null);

    private static Type[]? Arguments(Type type, Type definition) =>
        Array.Find(type.GetInterfaces(), face => face.IsGenericType && face.GetGenericTypeDefinition() == definition)?.GetGenericArguments();
}
