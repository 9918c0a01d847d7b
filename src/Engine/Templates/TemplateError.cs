namespace Hushery.Engine;

/// <summary>One thing that is wrong with a template, and where.</summary>
/// <param name="Name">The object's path in the template.</param>
public sealed record TemplateError(string File, int Line, string Name, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Name}: {Message}";
}
