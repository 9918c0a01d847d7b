public partial class GameHttpNet
{
    /// <summary>The versions of all books.</summary>
    public void GetBookVersion(Action<long, string>? callback) => Get("api_getAllBook", callback);
}
