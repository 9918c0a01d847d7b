namespace Hushery.Engine;

/// <summary>The methods of such a class can be replaced while the program runs. The class needs no code for it.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class HotPatchableAttribute : Attribute;
