namespace Hushery.LocalServices;

/// <summary>A key of the stream service.</summary>
public sealed record StreamAccess(string KeyId, string Secret);
