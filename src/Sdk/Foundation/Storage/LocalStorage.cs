using System.Globalization;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>The SDK's settings on the device. Missing values read as 0, false or "".</summary>
public sealed class LocalStorage
{
    public int ReadInt(string key) => KeyValueStore.GetInt(key);

    public void WriteInt(string key, int value) => KeyValueStore.SetInt(key, value);

    public bool ReadBoolean(string key) => ReadInt(key) != 0;

    public void WriteBoolean(string key, bool value) => WriteInt(key, value ? 1 : 0);

    public long ReadLong(string key) =>
        long.TryParse(ReadString(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value : 0;

    public void WriteLong(string key, long value) => WriteString(key, value.ToString(CultureInfo.InvariantCulture));

    public string ReadString(string key) => KeyValueStore.GetText(key);

    public void WriteString(string key, string? value) => KeyValueStore.SetText(key, value ?? "");

    /// <summary>A text that does not lie on the disk in the clear.</summary>
    public string ReadProtected(string key) => KeyValueStore.GetProtected(key);

    public void WriteProtected(string key, string? value) => KeyValueStore.SetProtected(key, value ?? "");

    /// <summary>Puts all that was written on disk now. False when that failed.</summary>
    public bool Flush() => KeyValueStore.Flush();
}
