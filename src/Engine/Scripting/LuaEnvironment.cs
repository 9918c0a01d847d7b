using System.Globalization;
using System.Reflection;
using System.Text;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>Lua 5.4 without files, processes or bytecode. Scripts reach the classes of <see cref="ScriptTypes"/> through the global "host".</summary>
public sealed class LuaEnvironment : IScriptEnvironment
{
    private static readonly byte[] prelude = ReadPrelude();
    private static readonly List<LuaEnvironment> alive = [];

    private readonly LuaState lua = new();
    private readonly List<Func<string, ScriptSource?>> loaders = [];

    static LuaEnvironment() => ProcessState.Register(() =>
    {
        foreach (var environment in alive.ToArray())
            environment.Dispose();
    });

    /// <param name="game">The assemblies whose marked classes scripts reach, beside what is registered already.</param>
    public LuaEnvironment(params Assembly[] game)
    {
        foreach (var assembly in game)
            ScriptTypes.Register(assembly);
        lua.Start(prelude, new()
        {
            ["info"] = Writing(Log.Info),
            ["warning"] = Writing(Log.Warning),
            ["findSource"] = FindSource,
            ["patch"] = Patches.Set,
            ["findClass"] = Members.FindClass,
            ["findReadable"] = Members.FindReadable,
            ["findWritable"] = Members.FindWritable,
            ["free"] = ObjectHandles.Free,
            ["show"] = Metatables.Show,
            ["count"] = Collections.Count,
            ["entries"] = Collections.Entries,
            ["getEntry"] = Collections.GetEntry,
            ["setEntry"] = Collections.SetEntry,
        });
        using var call = lua.Begin();
        lua.PushHeld(GlobalsReference);
        Globals = new LuaTable(lua, call.First);
        alive.Add(this);
    }

    public IScriptTable Globals { get; }

    /// <summary>How many C# objects the scripts hold, and how many of their values C# holds. Steady growth is a leak.</summary>
    public (int Objects, int References) Handles => (lua.Objects.Count, lua.References);

    /// <summary>Does ahead, on any thread, the compiling that would otherwise hold up the frame in which the first scripts start.</summary>
    public static void WarmUp()
    {
        foreach (var type in (Type[])[typeof(Action), typeof(Action<float>), typeof(Action<float, float>)])
            ScriptDelegates.MakerOf(type);
    }

    /// <summary>Where and why a source doesn't compile; null for a sound one. None of it runs.</summary>
    public static (int Line, string Fault)? FindFault(byte[] source)
    {
        var state = new LuaState();
        try
        {
            state.Load(source, name: "");
            return null;
        }
        catch (ScriptException fault)
        {
            // ":12: unexpected symbol"; what is no text at all has no line.
            return fault.Message.Split(':', 3) is ["", var line, var message] ? (int.Parse(line, CultureInfo.InvariantCulture), message.Trim()) : (0, fault.Message);
        }
        finally
        {
            state.Dispose();
        }
    }

    public object?[] DoString(string chunk, string chunkName = "chunk", IScriptTable? env = null)
    {
        if (!lua.CheckUsable())
            return [];
        using var call = lua.Begin();
        lua.Load(Encoding.UTF8.GetBytes(chunk), chunkName);
        if (env != null)
        {
            AnyConversion.Instance.Push(lua, env);
            lua_setupvalue(lua.L, call.First, 1);
        }
        return call.RunForAll();
    }

    public void AddLoader(Func<string, ScriptSource?> loader) => loaders.Add(loader);

    public void AddModule(string name, Func<IScriptEnvironment, IScriptTable> make) => Preload(name, () => make(this));

    public void AddModule(string name, Func<string> source) => Preload(name, source);

    public IScriptTable NewTable()
    {
        if (!lua.CheckUsable())
            return new LuaTable(lua);
        using var call = lua.Begin();
        lua_createtable(lua.L, 0, 0);
        return new LuaTable(lua, call.First);
    }

    public IScriptFunction NewFunction(string name, Delegate body)
    {
        if (!lua.CheckUsable())
            return new LuaFunction(lua);
        using var call = lua.Begin();
        Overloads.OfDelegate(name, body).PushTo(lua);
        return new LuaFunction(lua, call.First);
    }

    public void Tick()
    {
        if (!lua.IsDisposed)
            lua.Tick();
    }

    public void Collect()
    {
        if (!lua.IsDisposed)
            lua.Collect();
    }

    /// <summary>Takes the scripts' patches back. A script may call this; it then runs to its end.</summary>
    public void Dispose()
    {
        alive.Remove(this);
        MethodReplacement.RestoreAll(lua);
        lua.Dispose();
    }

    private void Preload(string name, Func<object> make)
    {
        if (!lua.CheckUsable())
            return;
        using var call = lua.BeginHelper("addModule");
        lua.Push(name);
        lua.Push($"Making the module '{name}'", _ =>
        {
            AnyConversion.Instance.Push(lua, make());
            return 1;
        });
        call.Run(0);
    }

    private int FindSource(LuaState _)
    {
        var name = lua.TextAt(1)!;
        if (loaders.Select(loader => loader(name)).FirstOrDefault(found => found != null) is not { } source)
            return 0;
        lua.Push(source.Text);
        lua.Push(source.Name);
        return 2;
    }

    private static HostFunction Writing(Action<string> log) => lua =>
    {
        log(lua.TextAt(1)!);
        return 0;
    };

    private static byte[] ReadPrelude()
    {
        using var stream = typeof(LuaEnvironment).Assembly.GetManifestResourceStream("prelude.lua")!;
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        return text;
    }
}
