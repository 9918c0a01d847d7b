using System.Xml;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Reads the engine's XML formats with messages that name file and line.</summary>
internal static class XmlFile
{
    /// <summary>The readers go down by recursion, and an overflowing stack ends the process.</summary>
    public const int MostDepth = 200;

    private static readonly XmlReaderSettings Plain = new() { DtdProcessing = DtdProcessing.Prohibit };

    public static XElement Parse(string xml, string fileName, string rootName)
    {
        try
        {
            CheckDepth(xml, fileName);
            using var reader = XmlReader.Create(new StringReader(xml), Plain);
            var root = XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
            return root.Name == rootName ? root : throw new XmlFileException(fileName, LineOf(root), $"expected <{rootName}> instead of <{root.Name}>");
        }
        catch (XmlException e)
        {
            throw new XmlFileException(fileName, e.LineNumber, e.Message);
        }
    }

    /// <summary>The name of the first element; null for what doesn't begin as XML.</summary>
    public static string? RootName(string xml)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(xml), Plain);
            return reader.MoveToContent() == XmlNodeType.Element ? reader.Name : null;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    public static int LineOf(XObject o) => ((IXmlLineInfo)o).LineNumber;

    public static string Required(this XElement element, string attribute) =>
        (string?)element.Attribute(attribute) ?? throw new FormatException($"<{element.Name}> needs '{attribute}'");

    /// <summary>Reads an attribute's value, or gives the default when it is absent.</summary>
    public static T Value<T>(this XElement element, string attribute, T otherwise) =>
        element.Attribute(attribute) is { } found ? (T)ValueText.Read(typeof(T), found.Value) : otherwise;

    /// <summary>Reads a whole file; what its elements get wrong is told with their line.</summary>
    public static T Read<T>(ResourceFile file, string rootName, Func<XElement, T> read) => At(file, Parse(file.Text, file.FileName, rootName), read);

    /// <summary>Runs a reader over one element.</summary>
    public static T At<T>(ResourceFile file, XElement element, Func<XElement, T> read)
    {
        try
        {
            return read(element);
        }
        catch (FormatException e) when (e is not XmlFileException)
        {
            throw new XmlFileException(file.FileName, LineOf(element), e.Message);
        }
    }

    // In a pass of its own: building a deep document takes time by the square of its depth.
    private static void CheckDepth(string xml, string fileName)
    {
        if (xml.AsSpan().Count('<') <= MostDepth)
            return;
        using var reader = XmlReader.Create(new StringReader(xml), Plain);
        while (reader.Read())
            if (reader is { NodeType: XmlNodeType.Element, Depth: >= MostDepth })
                throw new XmlFileException(fileName, ((IXmlLineInfo)reader).LineNumber, $"elements are nested deeper than {MostDepth}");
    }
}
