namespace Utils;

/// <summary>An event stream that takes everything and keeps nothing. The SDK has its own.</summary>
public class AWSKinesisStream(AWSKinesisStream.StreamType type)
{
    public enum StreamType { GAME, TRELVANSDK }

    public StreamType Type => type;

    public void Write(string record) { }

    public void Flush() { }

    public void Purge() { }

    public long GetDiskBytesUsed() => 0;
}
