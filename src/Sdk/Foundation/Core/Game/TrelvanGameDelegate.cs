namespace Trelvan.SDK.Core;

/// <summary>Through this the game tells the SDK who is playing, and where.</summary>
public interface TrelvanGameDelegate
{
    TrelvanGameCharacter? GetGameCharacter();

    TrelvanGameServer? GetGameServer();
}
