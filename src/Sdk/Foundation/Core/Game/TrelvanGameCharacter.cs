namespace Trelvan.SDK.Core;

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
