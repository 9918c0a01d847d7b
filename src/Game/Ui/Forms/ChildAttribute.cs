/// <summary>
/// Marks a field for an object, or a component of one, that stands below by this name, or below another child as in "Button/Text".
/// <see cref="Children.Find(Hushery.Engine.Component)"/> fills it in.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ChildAttribute(string name) : Attribute
{
    public string Name { get; } = name;

    /// <summary>For an array: how many children there are. The name has "{0}" for their numbers, from 1.</summary>
    public int Count { get; init; }

    /// <summary>The component isn't part of the template but is added to the child.</summary>
    public bool Added { get; init; }
}
