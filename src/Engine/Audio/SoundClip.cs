namespace Hushery.Engine;

/// <summary>An MP3 sound as its file holds it. Devices decode it.</summary>
public sealed class SoundClip : EngineObject
{
    private SoundClip(byte[] data, float length)
    {
        Data = data;
        Length = length;
    }

    // Devices are not to be used from the collector's thread.
    ~SoundClip()
    {
        if (DeviceHandle is { } handle)
            MainThread.Post(() => Sound.Device.Release(handle));
    }

    public byte[] Data { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public override long MemorySize => Data.Length;

    /// <summary>Whatever the device wants to find again with this clip.</summary>
    public object? DeviceHandle { get; set; }

    /// <summary>Null when the data is no MP3 sound.</summary>
    public static SoundClip? Decode(byte[] data) =>
        SoundFile.Seconds(data) is { } seconds ? new SoundClip(data, seconds) : null;

    public override void DestroyNow()
    {
        base.DestroyNow();
        if (DeviceHandle is { } handle)
            Sound.Device.Release(handle);
        DeviceHandle = null;
    }
}
