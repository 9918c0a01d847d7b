using System.Runtime.CompilerServices;

namespace Hushery.Engine;

/// <summary>The files that are being read because one refers to the next. Ends circles and chains without end.</summary>
internal sealed class ReferenceChain
{
    private const int MostLinks = 64;

    [ThreadStatic]
    private static ReferenceChain? current;

    private readonly HashSet<(string, Type)> links = [];

    // Each is read once and told by its first error, or broken files that name each other ten times would take for ever.
    private readonly Dictionary<(string, Type), string> broken = [];

    public static EngineObject? Follow(ResourceKind kind, ResourceFile file)
    {
        if (current != null)
            return current.Read(kind, file);
        current = new ReferenceChain();
        try
        {
            current.links.Add((file.FileName, kind.Type));
            return kind.ReadFile(file);
        }
        finally
        {
            current = null;
        }
    }

    private EngineObject? Read(ResourceKind kind, ResourceFile file)
    {
        var link = (file.FileName, kind.Type);
        if (broken.TryGetValue(link, out var reason))
            throw new InvalidDataException(reason);
        if (links.Count >= MostLinks || !RuntimeHelpers.TryEnsureSufficientExecutionStack())
            throw new InvalidDataException($"the references that lead to '{file.Path}' are nested too deeply");
        if (!links.Add(link))
            throw new InvalidDataException($"'{file.Path}' refers to itself");
        try
        {
            return kind.ReadFile(file);
        }
        catch (FormatException e)
        {
            throw new InvalidDataException(broken[link] = e is TemplateException template ? template.Errors[0].ToString() : e.Message);
        }
        finally
        {
            links.Remove(link);
        }
    }
}
