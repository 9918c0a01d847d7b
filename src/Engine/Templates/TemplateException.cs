namespace Hushery.Engine;

/// <summary>A template that can't be loaded, with all its errors.</summary>
public sealed class TemplateException(IReadOnlyList<TemplateError> errors) : FormatException(string.Join('\n', errors))
{
    public IReadOnlyList<TemplateError> Errors { get; } = errors;
}
