namespace Trelvan.SDK.Core;

public sealed class TrelvanGameServer
{
    private int serverId;
    private string? lineId;

    public int GetServerId() => serverId;

    public void SetServerId(int value) => serverId = value;

    public string? GetLineId() => lineId;

    public void SetLineId(string? value) => lineId = value;
}
