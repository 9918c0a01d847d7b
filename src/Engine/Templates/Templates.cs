namespace Hushery.Engine;

/// <summary>Finds the resource of a type that a template names by path, or null.</summary>
public delegate EngineObject? TemplateResolver(string path, Type type);

/// <summary>Reads templates from their XML form, which docs/templates.md describes.</summary>
public static class Templates
{
    /// <summary>The template, ready to be copied. One with errors raises a <see cref="TemplateException"/> that lists them all.</summary>
    public static SceneObject Load(string xml, string fileName, TemplateResolver? resolver = null)
    {
        var reader = new TemplateReader(fileName, resolver ?? Resources.Find);
        var template = reader.Read(xml);
        return reader.Errors.Count == 0 ? template! : throw new TemplateException(reader.Errors);
    }

    /// <summary>Everything that is wrong with a template.</summary>
    public static IReadOnlyList<TemplateError> Check(string xml, string fileName, TemplateResolver? resolver = null)
    {
        var reader = new TemplateReader(fileName, resolver ?? Resources.Find);
        reader.Read(xml);
        return reader.Errors;
    }
}
