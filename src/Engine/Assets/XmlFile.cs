using System.Xml;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Reads the engine's XML formats with messages that name file and line.</summary>
internal static class XmlFile
{
    public static XElement Parse(string xml, string fileName, string rootName)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(xml), new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit });
            var root = XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
            return root.Name == rootName ? root : throw new XmlFileException(fileName, LineOf(root), $"expected <{rootName}> instead of <{root.Name}>");
        }
        catch (XmlException e)
        {
            throw new XmlFileException(fileName, e.LineNumber, e.Message);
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
}
