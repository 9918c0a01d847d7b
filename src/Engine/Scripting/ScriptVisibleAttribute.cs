namespace Hushery.Engine;

/// <summary>Scripts reach such a class and its public nested types by name. A hot-patchable class needs no such mark.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class ScriptVisibleAttribute : Attribute;
