namespace Hushery.Engine;

/// <summary>An object that gets such a component has a <see cref="RectTransform"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequiresRectAttribute : Attribute;
