namespace Trelvan.SDK.Core;

/// <summary>What modules may know of the account.</summary>
public interface TrelvanAccountCompactProxy
{
    string GetTrelvanId();

    string GetAccessKey();
}
