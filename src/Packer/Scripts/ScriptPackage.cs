/*
 * Turns the .lua files below a folder into assets of one bundle and adds an XML asset with their
 * keys, references and signature. The lists of keys and sources run in the same order, and both
 * are signed and written in it, so they must not be sorted or filtered apart. Faults in scripts
 * are noted as mistakes and don't stop the work.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>The scripts as one bundle: their sources, and the data object that lists and signs them.</summary>
internal static class ScriptPackage
{
    private const string Folder = "Assets/Bundle/lua";

    /// <summary>None where there are no scripts.</summary>
    public static List<Asset> Assets(string folder, RSA? key, Mistakes mistakes)
    {
        var files = SourceFile.Below(folder).FindAll(file => file.Name.EndsWith(".lua", StringComparison.OrdinalIgnoreCase));
        if (files.Count == 0)
            return [];

        var keys = files.ConvertAll(file => file.Name.ToLowerInvariant());
        // The last argument puts scripts of subfolders into the same bundle: ui/row.lua would
        // otherwise go to assets/bundle/lua/ui.ab instead of assets/bundle/lua.ab.
        var sources = files.ConvertAll(file => new Asset($"{Folder}/{file.Name}", file.Read(), file.FullPath, Folder));
        foreach (var source in sources)
        {
            if (LuaEnvironment.FindFault(source.Data) is var (line, fault))
                mistakes.Add(source.Source, line, fault);
        }

        if (files.Find(file => file.Name == "modules.lua") is { } modules)
            CheckModules(modules.FullPath, keys, mistakes);

        // Without a key the list is still made, with an empty signature.
        var signature = key == null ? [] : ScriptSignature.Sign(key, keys, sources.ConvertAll(source => source.Data));
        var list = new XElement("Data", new XElement(nameof(LuaBundle),
            new XAttribute(nameof(LuaBundle.signature), Convert.ToBase64String(signature)),
            keys.Select(name => new XElement(nameof(LuaBundle.keys), name)),
            sources.Select(source => new XElement(nameof(LuaBundle.sources), AssetFile.ReferenceOf(source.Path)))));
        return [.. sources, new Asset(LuaBundle.PATH + ".xml", Encoding.UTF8.GetBytes(list.ToString(SaveOptions.DisableFormatting)), folder)];
    }

    // The client requires all that it names. Without one of them it doesn't start.
    private static void CheckModules(string file, List<string> keys, Mistakes mistakes)
    {
        // What follows "--" is cut off first. A quoted "ui.Row" then asks for the key ui/row.lua.
        foreach (var (index, line) in File.ReadLines(file).Index())
            foreach (var name in Regex.Matches(line.Split("--")[0], """["']([^"']+)["']""").Select(match => match.Groups[1].Value))
                if (!keys.Contains(name.Replace('.', '/').ToLowerInvariant() + ".lua"))
                    mistakes.Add(file, index + 1, $"there is no module \"{name}\"");
    }
}
