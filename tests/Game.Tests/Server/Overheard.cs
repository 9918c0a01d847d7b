using Hushery.Engine;

namespace Hushery.Game.Tests.Server;

/// <summary>What the client tells scripts and listeners, each call as one text.</summary>
internal sealed class Overheard
{
    private readonly List<string> calls = [];

    public Overheard()
    {
        new SceneObject(nameof(LuaManager)).AddComponent<LuaManager>();
        Listen<LuaManager>(nameof(LuaManager.Execute), arguments => (string)arguments[0]!);
        Listen<LuaManager>(nameof(LuaManager.CallFunction), arguments => $"{arguments[0]}.{arguments[1]}({string.Join(", ", (object?[])arguments[2]!)})");
    }

    /// <summary>Takes the place of one more method.</summary>
    public void Listen<T>(string method, Func<object?[], string> describe) =>
        MethodReplacement.Replace(typeof(T).GetMethod(method)!, (_, arguments) =>
        {
            calls.Add(describe(arguments));
            return null;
        }, this);

    public void ListenToMessage(string name) => EventDispatcher.AddMessageListener(name, message => calls.Add($"{name} {message!.Data} '{message.Type}'"));

    /// <summary>All since the last time.</summary>
    public List<string> Take()
    {
        List<string> taken = [.. calls];
        calls.Clear();
        return taken;
    }
}
