using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface IFileHelper
{
    long GetFileSize(string fileAbsolutePath);
}

public static class FileHelper
{
    private static readonly ProcessWide<IFileHelper?> platform = new(() => new DesktopPlatform());

    public static IFileHelper? Platform { get => platform.Value; set => platform.Value = value; }

    /// <summary>The size of a file, or of all files below a folder; 0 when it is missing.</summary>
    public static long GetFileSize(string fileAbsolutePath) => Platform?.GetFileSize(fileAbsolutePath) ?? 0;
}
