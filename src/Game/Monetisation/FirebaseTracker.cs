/// <summary>Sends attribution events.</summary>
public class FirebaseTracker
{
    public void Init(string appId) { }
}
