/*
 * Creates the object that the single element below the root names, then fills it from that
 * element.
 */
namespace Hushery.Engine;

/// <summary>Reads a data object: one element named by its type.</summary>
internal static class DataFile
{
    public static DataObject Read(ResourceFile file)
    {
        var root = XmlFile.Parse(file.Text, file.FileName, "Data");
        if (root.Elements().ToArray() is not [var element])
            throw new XmlFileException(file.FileName, XmlFile.LineOf(root), "<Data> holds exactly one element");
        var data = XmlFile.At(file, element, typed => (DataObject)Activator.CreateInstance(ComponentTypes.FindData(typed.Name.LocalName), true)!);
        var settings = new SettingsReader(file.FileName, file.Resolve);
        settings.Read(data, null, element);
        settings.CheckRequired(data, null, element);
        // The reader gathers errors while reading and while checking what is required, so one
        // exception tells them all.
        return settings.Errors.Count == 0 ? data : throw new TemplateException(settings.Errors);
    }
}
