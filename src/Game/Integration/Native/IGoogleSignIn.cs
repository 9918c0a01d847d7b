/// <summary>Asks the player for a Google account of the device.</summary>
public interface IGoogleSignIn
{
    /// <summary>Answers once: with null when the player has cancelled, or when there is nobody to ask.</summary>
    void FetchToken(Action<string?> answer);
}
