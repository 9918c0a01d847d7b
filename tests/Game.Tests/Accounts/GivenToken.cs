namespace Hushery.Game.Tests.Accounts;

/// <summary>A Google sign-in that asks nobody.</summary>
internal sealed class GivenToken(string token) : IGoogleSignIn
{
    public void FetchToken(Action<string?> answer) => answer(token);
}
