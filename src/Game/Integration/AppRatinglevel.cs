using Hushery.Engine;

/// <summary>Carries out the player's answer to the question whether they like the app.</summary>
[ScriptVisible]
public class AppRatinglevel : Singleton<AppRatinglevel>
{
    public void RequestRating(int like, string content, string score) => Log.Error("The app can't be rated: there is no rating service.");
}
