namespace Hushery.LocalServices;

/// <summary>The game server's calls, each named "api_...".</summary>
public sealed class GameServices
{
    /// <summary>Player ids, oldest first.</summary>
    public IReadOnlyList<int> Players => throw new NotImplementedException();
}
