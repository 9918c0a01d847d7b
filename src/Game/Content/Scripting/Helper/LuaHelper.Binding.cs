/*
 * Maintains script search paths, builds arrays, lists and dictionaries whose item types are known
 * only at run time, and turns a method name into a delegate. Both delegate families take one path:
 * Bind has Choose pick the delegate type by parameter count, checks with ScriptTypes that the
 * class is open to scripts, finds the method by reflection and asks MayBind whether it may be
 * used. A refusal there is an exception, whereas GetType answers null.
 */
using System.Collections;
using System.Reflection;
using Hushery.Engine;

// Search paths, and the typed things that a script can't spell itself.
public static partial class LuaHelper
{
    private const BindingFlags AnyMethod = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    // By the number of parameters.
    private static readonly Type[] actionTypes = [typeof(Action), typeof(Action<>), typeof(Action<,>), typeof(Action<,,>)];
    /// <summary>
    /// Choose uses the parameter count as the index here too, so the order must run from none to
    /// three without gaps.
    /// </summary>
    private static readonly Type[] callbackTypes = [typeof(Callback), typeof(Callback<>), typeof(Callback<,>), typeof(Callback<,,>)];

    /// <summary>The path goes last, whatever the flag says.</summary>
    public static void AddSearchPath(string path, bool front = false) => LuaManager.Instance?.searchPaths.Add(path);

    public static void RemoveSearchPath(string path) => LuaManager.Instance?.searchPaths.Remove(path);

    public static Array CreateArrayInstance(Type itemType, int count) => Array.CreateInstance(itemType, count);

    /// <summary>
    /// The list is typed underneath: adding an item of another type through IList throws.
    /// </summary>
    public static IList CreateListInstance(Type itemType) => (IList)Activator.CreateInstance(MakeGenericListType(itemType))!;

    public static IDictionary CreateDictionaryInstance(Type keyType, Type valueType) =>
        (IDictionary)Activator.CreateInstance(MakeGenericDictionaryType(keyType, valueType))!;

    public static Type MakeGenericListType(Type itemType) => typeof(List<>).MakeGenericType(itemType);

    public static Type MakeGenericDictionaryType(Type keyType, Type valueType) => typeof(Dictionary<,>).MakeGenericType(keyType, valueType);

    public static Type MakeGenericActionType(params Type[]? paramTypes) => Choose(actionTypes, paramTypes);

    public static Type MakeGenericCallbackType(params Type[]? paramTypes) => Choose(callbackTypes, paramTypes);

    public static Delegate CreateActionDelegate(Type type, string methodName, params Type[]? paramTypes) =>
        Bind(actionTypes, type, null, methodName, paramTypes);

    /// <summary>
    /// The object's run-time class is what must be open to scripts; a registered base class is not
    /// enough.
    /// </summary>
    public static Delegate CreateActionDelegate(object target, string methodName, params Type[]? paramTypes) =>
        Bind(actionTypes, target.GetType(), target, methodName, paramTypes);

    public static Delegate CreateCallbackDelegate(Type type, string methodName, params Type[]? paramTypes) =>
        Bind(callbackTypes, type, null, methodName, paramTypes);

    public static Delegate CreateCallbackDelegate(object target, string methodName, params Type[]? paramTypes) =>
        Bind(callbackTypes, target.GetType(), target, methodName, paramTypes);

    /// <summary>Null for a class that is not registered for scripts.</summary>
    public static Type? GetType(string assemblyName, string typeName) =>
        ScriptTypes.Find(typeName) is { } type && type.Assembly.GetName().Name == assemblyName ? type : null;

    /// <summary>
    /// Two parameter types, for example, pick family[2], such as Action&lt;,&gt;, and close it over
    /// both. Four reach the last arm and throw, because each family has four entries.
    /// </summary>
    private static Type Choose(Type[] family, Type[]? paramTypes) => paramTypes switch
    {
        null or [] => family[0],
        { Length: var count } when count < family.Length => family[count].MakeGenericType(paramTypes),
        _ => throw new ArgumentException($"A callback takes at most {family.Length - 1} parameters."),
    };

    private static Delegate Bind(Type[] family, Type type, object? target, string methodName, Type[]? paramTypes)
    {
        // A script's nil arrives as the only entry.
        if (paramTypes is [null])
            paramTypes = [];
        var delegateType = Choose(family, paramTypes);
        // Comparing the types themselves refuses a class that merely shares its full name with a
        // registered one.
        if (ScriptTypes.Find(type.FullName!) != type)
            throw new ArgumentException($"The class {type} is not open to scripts.");

        var method = type.GetMethod(methodName, AnyMethod, paramTypes ?? []);
        // A static method needs a null target and an instance method a real one; a mismatch is
        // reported just like a missing method.
        if (method == null || method.IsStatic != (target == null) || !MayBind(type, method))
            throw new MissingMethodException($"{type} has no {(target == null ? "static" : "instance")} method {methodName} with these parameters.");

        // Throws if the signatures don't fit, as when a method that returns a value is bound to an
        // Action.
        return method.CreateDelegate(delegateType, target);
    }

    // What the runtime and the base library keep to themselves stays theirs, also where a class of the game inherits it.
    private static bool MayBind(Type type, MethodInfo method) =>
        method.IsPublic || (ScriptTypes.IsGameClass(type) && method.DeclaringType!.Assembly == type.Assembly);
}
