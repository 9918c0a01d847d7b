namespace Trelvan.SDK.Foundation;

/// <summary>A stream for events, and the key that may write to it.</summary>
public sealed record StreamSettings(string KeyId = "", string SecretKey = "", string Region = "", string Name = "")
{
    /// <summary>Without the key.</summary>
    public override string ToString() => $"{Name} in {Region}";
}
