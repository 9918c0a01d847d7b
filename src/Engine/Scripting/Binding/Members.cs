/*
 * Answers name lookups from Lua by reflection, reading the owner or full name from the script's
 * stack and pushing a class, a plain value or something callable. FindReadable and FindWritable
 * both go through Find, then wrap what it returns as Overloads, so choosing a candidate and
 * converting arguments waits until the script calls the result. The returned int is the number of
 * values pushed, and 0 tells the caller that the name is a namespace. Failed lookups leave as
 * ScriptException, with a hint where one can be worked out.
 */
using System.Reflection;

namespace Hushery.Engine;

/// <summary>Answers a script's first use of a name. The prelude keeps the answers.</summary>
internal static class Members
{
    /// <summary>Takes a full name; gives the class, or nothing for a namespace.</summary>
    public static int FindClass(LuaState lua)
    {
        var name = lua.TextAt(1)!;
        if (ScriptTypes.Find(name) is { } type)
        {
            lua.Objects.Push(type);
            return 1;
        }
        if (ScriptTypes.IsNamespace(name))
            return 0;
        // A similar registered name wins over the advice about the attribute; with neither, the
        // message ends without advice.
        var advice = ScriptTypes.Resembling(name) is { } other ? $"; there is host.{other}" : ScriptTypes.IsUnmarked(name) ? "; mark it [ScriptVisible]" : "";
        throw new ScriptException($"host.{name} is no class that scripts can reach{advice}");
    }

    /// <summary>Takes an object or class and a name; gives the member, and whether it is a getter that must be called for the value.</summary>
    public static int FindReadable(LuaState lua)
    {
        var (type, isStatic, name, members) = Find(lua);
        var isGetter = false;
        // The first member decides the kind. Only the method case goes on to use the rest, as
        // overloads of one name.
        switch (members[0])
        {
            case Type nested:
                lua.Objects.Push(nested);
                break;
            // A constant can't change, so its value is pushed itself and needs no getter. A
            // constant that is null fails this pattern and is read through the default case.
            case FieldInfo { IsLiteral: true } constant when constant.GetValue(null) is { } value:
                Conversion.For(constant.FieldType).PushBoxed(lua, value);
                break;
            case MethodInfo:
                var methods = Callable.Among(members.OfType<MethodBase>());
                if (methods is [])
                    throw new ScriptException($"{name} can't be called from scripts: it is generic, or works on spans");
                (isStatic ? Overloads.OfStatic(name, type, methods) : Overloads.OfInstance(name, type, methods)).PushTo(lua);
                break;
            // GetGetMethod() finds public getters only, so a property whose getter is private also
            // ends here.
            case PropertyInfo property when property.GetGetMethod() == null:
                throw new ScriptException($"{name} can only be written");
            default:
                Accessor(name, type, isStatic, Callable.Reading(members[0])).PushTo(lua);
                isGetter = true;
                break;
        }
        lua.Push(isGetter);
        return 2;
    }

    /// <summary>Takes an object or class and a name; gives the setter.</summary>
    public static int FindWritable(LuaState lua)
    {
        var (type, isStatic, name, members) = Find(lua);
        if (!Visibility.CanWrite(members[0]))
            throw new ScriptException($"{name} is read-only");
        Accessor(name, type, isStatic, Callable.Writing(members[0])).PushTo(lua);
        return 1;
    }

    public static Overloads Constructors(Type type) =>
        ScriptTypes.IsRegistered(type) && !type.IsAbstract && !type.IsAssignableTo(typeof(Delegate))
        && Callable.Among(type.GetConstructors()) is { Length: > 0 } constructors
            ? Overloads.OfClass(type.ScriptName(), constructors)
            : throw new ScriptException($"{type.ScriptName()} can't be constructed by scripts");

    /// <summary>
    /// Both forms take arguments from stack index 2, because index 1 holds the owner. OfInstance
    /// checks that owner against the type; OfClass passes over it.
    /// </summary>
    private static Overloads Accessor(string name, Type type, bool isStatic, Callable accessor) =>
        isStatic ? Overloads.OfClass(name, [accessor]) : Overloads.OfInstance(name, type, [accessor]);

    /// <summary>
    /// The array returned has at least one member, which lets callers read members[0] unchecked. A
    /// destroyed owner must be refused before GetType(), or the lookup would search DestroyedObject
    /// instead of the engine class.
    /// </summary>
    private static (Type Type, bool IsStatic, string Name, MemberInfo[] Members) Find(LuaState lua)
    {
        var owner = lua.Objects.At(1);
        var key = lua.TextAt(2) ?? lua.Describe(2);
        if (owner is DestroyedObject gone)
            throw gone.Refuse(key);
        var (type, isStatic) = owner is Type itself ? (itself, true) : (owner.GetType(), false);
        var members = Visibility.Find(type, key, isStatic);
        if (members is [])
            throw new ScriptException($"{type.ScriptName()} has no member '{key}'{Hint(type, key, isStatic)}");
        return (type, isStatic, $"{type.ScriptName()}.{key}", members);
    }

    /// <summary>
    /// The first hint that fits wins, from the likeliest slip down: for a key 'position' where the
    /// type has 'Position', the answer is "; there is 'Position'", and the static or instance side
    /// is not tried.
    /// </summary>
    private static string Hint(Type type, string key, bool isStatic) =>
        Visibility.Find(type, key, isStatic, BindingFlags.IgnoreCase) is [var alike, ..] ? $"; there is '{alike.Name}'"
        : Visibility.Find(type, key, !isStatic) is not [] ? isStatic ? "; its objects have" : "; its class has"
        : !isStatic && type.IsAssignableTo(typeof(Component)) && Visibility.Find(typeof(SceneObject), key, false) is not [] ? "; its SceneObject has"
        : !ScriptTypes.IsRegistered(type) && ScriptTypes.IsOfGame(type) && !isStatic ? "; the class is not [ScriptVisible], so it shows only the methods that are"
        : "";
}
