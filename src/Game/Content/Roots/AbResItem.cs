/// <summary>A bundle in the index of its root.</summary>
public class AbResItem
{
    public string filename = "";
    public uint crc;

    /// <summary>Where the bundle is downloaded from.</summary>
    public string abFilePath = "";
}
