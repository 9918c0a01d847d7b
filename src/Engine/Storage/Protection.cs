using System.Security.Cryptography;
using Microsoft.AspNetCore.DataProtection;

namespace Hushery.Engine;

/// <summary>Makes texts unreadable to others, with keys made for this installation.</summary>
internal sealed class Protection
{
    private const string Mark = "protected:";

    private readonly IDataProtector protector;

    /// <summary>Without a folder the keys, and so the texts, last as long as the process.</summary>
    public Protection(string? folder)
    {
        var provider = folder == null
            ? new EphemeralDataProtectionProvider()
            : DataProtectionProvider.Create(PrivateFolder(folder), keys =>
            {
                keys.SetApplicationName("Hushery");
                if (OperatingSystem.IsWindows())
                    keys.ProtectKeysWithDpapi();
            });
        protector = provider.CreateProtector("KeyValueStore");
    }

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

    // Outside Windows the keys lie in clear: the folder itself has to keep others out.
    private static DirectoryInfo PrivateFolder(string path)
    {
        if (OperatingSystem.IsWindows())
            return Directory.CreateDirectory(path);
        const UnixFileMode mine = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        var folder = Directory.CreateDirectory(path, mine);
        folder.UnixFileMode = mine;
        return folder;
    }
}
