/// <summary>Makes an operation without arguments a button of the test panel.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TestAttribute(string name) : Attribute
{
    /// <summary>The button's label.</summary>
    public readonly string name = name;
}
