namespace Hushery.Engine;

/// <summary>What a script calls under one name: picks the candidate that fits the arguments best.</summary>
internal sealed class Overloads
{
    private readonly Callable[] candidates;
    private readonly int first;
    private Type? objectType, staticsOf;
    private object? boundTo;

    private Overloads(string name, Callable[] candidates, int first)
    {
        Name = name;
        this.candidates = candidates;
        this.first = first;
    }

    public string Name { get; }

    /// <summary>Called with an object of the type before the arguments.</summary>
    public static Overloads OfInstance(string name, Type type, Callable[] candidates) => new(name, candidates, 2)
    {
        // What a script took from one object serves every object of the class that declares it.
        objectType = candidates.All(candidate => candidate.Owner == candidates[0].Owner) ? candidates[0].Owner : type,
    };

    public static Overloads OfStatic(string name, Type type, Callable[] candidates) => new(name, candidates, 1) { staticsOf = type };

    /// <summary>Called with the class before the arguments, as constructors and static accessors are.</summary>
    public static Overloads OfClass(string name, Callable[] candidates) => new(name, candidates, 2);

    public static Overloads OfDelegate(string name, Delegate body) => new(name, [Callable.Of(body.GetType().GetMethod("Invoke")!)], 1) { boundTo = body };

    public void PushTo(LuaState lua) => lua.Push(Name, Call);

    public int Call(LuaState lua)
    {
        var self = objectType == null ? boundTo : ReadObject(lua, objectType);
        var count = lua.Top - first + 1;
        Callable? best = null;
        var least = Conversion.NoFit;
        foreach (var candidate in candidates)
        {
            var cost = candidate.Cost(lua, first, count);
            if (cost < least)
                (best, least) = (candidate, cost);
        }
        return best != null ? best.Call(lua, self, first, count) : throw NoFit(lua, count);
    }

    private object ReadObject(LuaState lua, Type type)
    {
        var self = lua.Objects.Find(1);
        if (self is DestroyedObject gone)
            throw gone.Refuse(Name);
        if (self == null || (self.GetType() != type && !type.IsInstanceOfType(self)) || self is Type)
            throw new ScriptException($"{Name} needs its object first, not {lua.Describe(1)}: call it with ':'");
        return self;
    }

    private ScriptException NoFit(LuaState lua, int count)
    {
        var given = string.Join(", ", Enumerable.Range(first, count).Select(lua.Describe));
        var hint = staticsOf != null && staticsOf.Equals(lua.Objects.Find(1)) ? "; it is static, so call it with '.'" : "";
        return new ScriptException($"{Name} can't take ({given}); it takes {string.Join<Callable>(" or ", candidates)}{hint}");
    }
}
