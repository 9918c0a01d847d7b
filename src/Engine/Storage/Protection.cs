using System.Security.Cryptography;
using System.Xml;
using System.Xml.Linq;
using Microsoft.AspNetCore.DataProtection;

namespace Hushery.Engine;

/// <summary>Makes texts unreadable to others, with keys made for this installation.</summary>
internal sealed class Protection
{
    private const string Mark = "protected:", Purpose = "KeyValueStore";

    private readonly IDataProtector protector;

    /// <summary>Without a folder, or while its keys are out of reach, keys and texts last as long as the process.</summary>
    public Protection(string? folder)
    {
        var lasting = folder == null ? null : FromFolder(folder);
        AreLasting = lasting != null;
        protector = lasting ?? new EphemeralDataProtectionProvider().CreateProtector(Purpose);
    }

    public bool AreLasting { get; }

    public string Close(string text) => Mark + protector.Protect(text);

    /// <summary>Gives "" for a text that other keys closed, and plain texts of older versions as they are.</summary>
    public string Open(string closed)
    {
        if (!closed.StartsWith(Mark, StringComparison.Ordinal))
            return closed;
        try
        {
            return protector.Unprotect(closed[Mark.Length..]);
        }
        catch (CryptographicException)
        {
            Log.Warning("A protected value can't be opened with the keys of this installation.");
            return "";
        }
    }

    private static IDataProtector? FromFolder(string folder)
    {
        try
        {
            try
            {
                return Prove(folder);
            }
            catch (CryptographicException e) when (e.GetBaseException() is not (IOException or UnauthorizedAccessException))
            {
                MoveDamagedAside(folder);
                return Prove(folder);
            }
        }
        catch (Exception e) when (e is CryptographicException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The keys in {folder} are out of reach; nothing secret will be remembered after this run: {e.GetBaseException().Message}");
            return null;
        }
    }

    // Key files are read, or made, at the first use. Outside Windows they lie in clear, so the folder has to keep others out.
    private static IDataProtector Prove(string folder)
    {
        var proved = DataProtectionProvider.Create(Files.CreatePrivateFolder(folder), keys =>
        {
            keys.SetApplicationName("Hushery");
            if (OperatingSystem.IsWindows())
                keys.ProtectKeysWithDpapi();
        }).CreateProtector(Purpose);
        proved.Protect("");
        return proved;
    }

    // One bad file spoils the whole ring. When all are XML, nothing tells which one it is.
    private static void MoveDamagedAside(string folder)
    {
        var all = Directory.GetFiles(folder, "*.xml");
        foreach (var file in Array.FindAll(all, file => !IsXml(file)) is { Length: > 0 } broken ? broken : all)
        {
            File.Move(file, file + ".damaged", overwrite: true);
            Log.Error($"{file} is damaged. It was moved aside, and new keys take its place.");
        }
    }

    private static bool IsXml(string file)
    {
        try
        {
            using var content = File.OpenRead(file);
            return XDocument.Load(content).Root != null;
        }
        catch (XmlException)
        {
            return false;
        }
    }
}
