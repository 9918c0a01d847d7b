using ProtoBuf;

/// <summary>Reads protocol-buffers messages.</summary>
public static class ProtoMessage
{
    /// <summary>The first read takes over 100 ms; this spends them on whichever thread calls it.</summary>
    public static void WarmUp() => Read<t_Localization_List>([0x0A, 0x02, 0x08, 0x01]);

    /// <exception cref="InvalidDataException">The bytes are no such message.</exception>
    internal static T Read<T>(byte[] bytes)
    {
        try
        {
            // The package's other readers take memory for whatever length a text claims.
            return Serializer.Deserialize<T>(new MemoryStream(bytes, writable: false));
        }
        catch (Exception e) when (e is ProtoException or EndOfStreamException or InvalidOperationException or OverflowException)
        {
            throw new InvalidDataException(e.Message, e);
        }
    }
}
