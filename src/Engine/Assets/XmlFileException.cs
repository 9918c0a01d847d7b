/*
 * Keeps line and reason apart from the message that joins them.
 */
namespace Hushery.Engine;

internal sealed class XmlFileException(string file, int line, string reason) : FormatException($"{file}:{line}: {reason}")
{
    public int Line { get; } = line;
    public string Reason { get; } = reason;
}
