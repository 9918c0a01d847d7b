namespace Trelvan.SDK.Core;

/// <summary>Through this the game tells the SDK who is playing, and where.</summary>
public interface TrelvanGameDelegate
{
    TrelvanGameCharacter? GetGameCharacter();

    TrelvanGameServer? GetGameServer();
}

public sealed class TrelvanGameCharacter
{
    private string? charId, charName, level;

    public string? GetCharId() => charId;

    public void SetCharId(string? value) => charId = value;

    public string? GetCharName() => charName;

    public void SetCharName(string? value) => charName = value;

    public string? GetLevel() => level;

    public void SetLevel(string? value) => level = value;
}

public sealed class TrelvanGameServer
{
    private int serverId;
    private string? lineId;

    public int GetServerId() => serverId;

    public void SetServerId(int value) => serverId = value;

    public string? GetLineId() => lineId;

    public void SetLineId(string? value) => lineId = value;
}
