/// <summary>Who has signed in, as the platform tells it. The token and the code let their holder in: never log them.</summary>
public class GoogleSignInAccount
{
    public string? id, tokenId, email, displayName, givenName, familyName, photoUrl, serverAuthCode;
    public long expirationTime;
    public string? obfuscatedIdentifier;
    public string[]? grantedScopes;
}
