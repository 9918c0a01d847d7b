/// <summary>Names and places of files.</summary>
public static class CFileManager
{
    /// <summary>What follows the last slash, unless that is the first character.</summary>
    public static string? GetFullName(string? fullPath) =>
        fullPath?.LastIndexOf('/') is > 0 and int slash ? fullPath[(slash + 1)..] : fullPath;

    /// <summary>The name without what follows its last dot, unless that is the first character.</summary>
    public static string? EraseExtension(string? fullName) =>
        fullName?.LastIndexOf('.') is > 0 and int dot ? fullName[..dot] : fullName;
}
