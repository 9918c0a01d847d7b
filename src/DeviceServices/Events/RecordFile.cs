namespace Hushery.DeviceServices;

/// <summary>A file of records, as its store knows it.</summary>
internal sealed class RecordFile(string path, long size)
{
    public string Path => path;

    /// <summary>0 once it is gone.</summary>
    public long Size { get; set; } = size;

    /// <summary>An upload has read it, and will write it anew or delete it.</summary>
    public bool IsInUse { get; set; }
}
