namespace Hushery.Engine;

/// <summary>
/// Scripts reach such a class and its public nested types by name. A hot-patchable class needs no such mark. A marked method
/// can be called though its class is closed.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Method, Inherited = false)]
public sealed class ScriptVisibleAttribute : Attribute;
