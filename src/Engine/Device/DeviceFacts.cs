namespace Hushery.Engine;

/// <summary>What the client is told about the device and the installed app.</summary>
public sealed record DeviceFacts
{
    public int MemoryMegabytes { get; init; }
    public int ProcessorCount { get; init; }
    public int ProcessorMegahertz { get; init; }
    public string GraphicsDevice { get; init; } = "";
    public string Model { get; init; } = "";
    public string Brand { get; init; } = "";
    public string Manufacturer { get; init; } = "";

    /// <summary>Readers pick the version out of this form.</summary>
    public string OperatingSystem { get; init; } = "Android OS 14 / API-34";

    /// <summary>Two capital letters, or "".</summary>
    public string Country { get; init; } = "";
    public string AppVersion { get; init; } = "1.5.7";
    public int AppVersionCode { get; init; } = 85;
    public string PackageName { get; init; } = "com.hushery.client";

    public float KeyboardHeight { get; init; }

    /// <summary>This device's IPv4 address, dotted; "" when there is none.</summary>
    public string OwnAddress { get; init; } = "";

    /// <summary>Where apps put what the user shall find, such as pictures.</summary>
    public string SharedStorageRoot { get; init; } = Folders.PersistentData;
}

/// <summary>Memory in bytes.</summary>
public readonly record struct MemoryUse(long NativeUsed, long NativeReserved, long ManagedUsed, long ManagedReserved);
