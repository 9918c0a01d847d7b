namespace Hushery.Engine;

/// <summary>What a script still holds of an engine object that the binding has let go of.</summary>
internal sealed class DestroyedObject(Type type, string name)
{
    public ScriptException Refuse(string member) => new($"{member} can't be used: the {type.ScriptName()} '{name}' has been destroyed");

    public override string ToString() => $"destroyed {type.ScriptName()} '{name}'";
}
