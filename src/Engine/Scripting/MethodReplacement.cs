using System.Reflection;

namespace Hushery.Engine;

/// <summary>The methods of such a class can be replaced while the program runs.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class HotPatchableAttribute : Attribute;

/// <summary>
/// Runs in place of a method. Gets the object (null for static methods) and the arguments, and gives the result;
/// what it writes into the arguments reaches the caller's ref and out variables.
/// </summary>
public delegate object? Replacement(object? self, object?[] arguments);

/// <summary>Replaces methods of <see cref="HotPatchableAttribute"/> classes while the program runs.</summary>
public static class MethodReplacement
{
    /// <summary>Must run before anything of the assembly does: first in Main, or in a module initializer.</summary>
    public static void Prepare(Assembly assembly) => throw new NotImplementedException();

    /// <summary>
    /// Replaces a method for an owner; null restores its own body. A constructor's replacement runs after the own body.
    /// </summary>
    /// <exception cref="ArgumentException">The method is generic or its class isn't hot-patchable.</exception>
    public static void Replace(MethodBase method, Replacement? handler, object owner) => throw new NotImplementedException();

    /// <summary>Gives back their own bodies to all methods that the owner replaced.</summary>
    public static void RestoreAll(object owner) => throw new NotImplementedException();
}
