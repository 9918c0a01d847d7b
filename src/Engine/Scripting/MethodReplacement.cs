using System.Collections.Concurrent;
using System.Reflection;
using HarmonyLib;

namespace Hushery.Engine;

/// <summary>
/// Runs in place of a method. Gets the object (null for static methods) and the arguments, and gives the result;
/// what it writes into the arguments reaches the caller's ref and out variables.
/// </summary>
public delegate object? Replacement(object? self, object?[] arguments);

/// <summary>Replaces methods of <see cref="HotPatchableAttribute"/> classes while the program runs. Off the main thread their own bodies run.</summary>
public static class MethodReplacement
{
    private const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<MethodBase, (Replacement Handler, object Owner)> replacements = new();
    private static readonly ConcurrentDictionary<Assembly, bool> prepared = new();
    private static readonly Harmony harmony = new("Hushery");

    static MethodReplacement() => ProcessState.Register(() =>
    {
        foreach (var method in replacements.Keys)
            Restore(method);
    });

    /// <summary>
    /// Keeps the methods of the assembly's hot-patchable classes from being inlined. Works only on methods whose callers
    /// aren't compiled yet: it runs first in Main, and in a module initializer of a test assembly.
    /// </summary>
    public static void Prepare(Assembly assembly)
    {
        var keepWhole = InliningSwitch();
        foreach (var type in assembly.GetTypes())
        {
            if (!type.IsDefined(typeof(HotPatchableAttribute), inherit: false))
                continue;
            foreach (var method in MethodsOf(type))
            {
                if (!method.IsAbstract)
                    keepWhole(method);
            }
        }
        prepared[assembly] = true;
    }

    /// <summary>Replaces a method for an owner; null restores its own body. A constructor's replacement runs after the own body.</summary>
    /// <exception cref="ArgumentException">The method can't be replaced. The message says why.</exception>
    public static void Replace(MethodBase method, Replacement? handler, object owner)
    {
        if (handler == null)
        {
            Restore(method);
            return;
        }
        if (Obstacle(method) is { } obstacle)
            throw new ArgumentException($"{method.DeclaringType}.{method.Name} can't be replaced: {obstacle}.", nameof(method));
        var known = replacements.ContainsKey(method);
        replacements[method] = (handler, owner);
        if (known)
            return;
        try
        {
            if (method is ConstructorInfo)
                harmony.Patch(method, postfix: new HarmonyMethod(RunAfterConstructor));
            else if (((MethodInfo)method).ReturnType == typeof(void))
                harmony.Patch(method, prefix: new HarmonyMethod(RunWithoutResult));
            else
                harmony.Patch(method, prefix: new HarmonyMethod(RunWithResult));
        }
        catch
        {
            replacements.TryRemove(method, out _);
            throw;
        }
    }

    /// <summary>Gives back their own bodies to all methods that the owner replaced.</summary>
    public static void RestoreAll(object owner)
    {
        foreach (var (method, replacement) in replacements)
        {
            if (ReferenceEquals(replacement.Owner, owner))
                Restore(method);
        }
    }

    /// <summary>The methods and constructors that a class declares itself.</summary>
    internal static IEnumerable<MethodBase> MethodsOf(Type type) => [.. type.GetMethods(Declared), .. type.GetConstructors(Declared)];

    /// <summary>Why a method can't be replaced, or null.</summary>
    internal static string? Obstacle(MethodBase method) =>
        method.IsGenericMethod || method.DeclaringType is not { IsGenericType: false } type ? "it is generic; replace the plain method it forwards to"
        : !type.IsDefined(typeof(HotPatchableAttribute), inherit: false) ? "its class is not hot-patchable"
        : !prepared.ContainsKey(type.Assembly) ? "its assembly was not prepared, so optimised callers would miss the replacement"
        : method.IsAbstract ? "it has no body"
        : method is ConstructorInfo { IsStatic: true } ? "it runs only once"
        : null;

    private static void Restore(MethodBase method)
    {
        if (replacements.TryRemove(method, out _))
            harmony.Unpatch(method, HarmonyPatchType.All, harmony.Id);
    }

    private static Replacement? HandlerOf(MethodBase method) =>
        MainThread.IsCurrent && replacements.TryGetValue(method, out var replacement) ? replacement.Handler : null;

    // The parameter names are how the patches say what they want to be given.
    private static bool RunWithResult(MethodBase __originalMethod, object? __instance, object?[] __args, ref object? __result)
    {
        if (HandlerOf(__originalMethod) is not { } handler)
            return true;
        __result = ValueConversion.To(((MethodInfo)__originalMethod).ReturnType, Run(handler, __originalMethod, __instance, __args));
        return false;
    }

    private static bool RunWithoutResult(MethodBase __originalMethod, object? __instance, object?[] __args)
    {
        if (HandlerOf(__originalMethod) is not { } handler)
            return true;
        Run(handler, __originalMethod, __instance, __args);
        return false;
    }

    private static void RunAfterConstructor(MethodBase __originalMethod, object __instance, object?[] __args)
    {
        if (HandlerOf(__originalMethod) is { } handler)
            Run(handler, __originalMethod, __instance, __args);
    }

    private static object? Run(Replacement handler, MethodBase method, object? self, object?[] arguments)
    {
        var result = handler(self, arguments);
        foreach (var parameter in method.GetParameters())
            if (parameter.ParameterType is { IsByRef: true } type)
                arguments[parameter.Position] = ValueConversion.To(type.GetElementType()!, arguments[parameter.Position]);
        return result;
    }

    // The type that can do it is not public.
    private static Func<MethodBase, bool> InliningSwitch()
    {
        var platform = typeof(Harmony).Assembly.GetType("MonoMod.Core.Platforms.PlatformTriple", throwOnError: true)!;
        var current = platform.GetProperty("Current")!.GetValue(null);
        return platform.GetMethod("TryDisableInlining")!.CreateDelegate<Func<MethodBase, bool>>(current);
    }
}
