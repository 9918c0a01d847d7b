using Hushery.Engine;

public partial class XlsxData
{
    /// <summary>Null, with a log line, when the bytes are no such message.</summary>
    public static T? Deserialize<T>(byte[] bytes) where T : class
    {
        try
        {
            return ProtoMessage.Read<T>(bytes);
        }
        catch (InvalidDataException e)
        {
            Log.Error("反序列化异常" + e.Message);
            return null;
        }
    }

    /// <summary>Reads a table of the content; null when it is missing or damaged.</summary>
    public static T? Deserialize<T>(string fileName) where T : class
    {
        var bytes = ReadTable(fileName);
        return bytes == null ? null : Deserialize<T>(bytes);
    }

    private static byte[]? ReadTable(string fileName)
    {
        if (ABMgr.Instance is { isUseAssetBundle: true } assets)
            return (assets.LoadImme(AbTag.Null, enResType.eText, fileName, true)?.resObject as TextAsset)?.Bytes;

        return Files.Exists(fileName) ? Files.ReadBytes(fileName) : null;
    }
}
