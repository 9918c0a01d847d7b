namespace Hushery.Engine;

/// <summary>One thing that is wrong with a template, and where.</summary>
/// <param name="Name">The object's path in the template.</param>
public sealed record TemplateError(string File, int Line, string Name, string Message)
{
    public override string ToString() => $"{File}:{Line}: {Name}: {Message}";
}

/// <summary>A template that can't be loaded, with all its errors.</summary>
public sealed class TemplateException(IReadOnlyList<TemplateError> errors) : FormatException(string.Join('\n', errors))
{
    public IReadOnlyList<TemplateError> Errors { get; } = errors;
}
