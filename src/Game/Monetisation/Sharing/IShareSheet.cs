/// <summary>The system's chooser of apps to share with. It reports nothing back.</summary>
public interface IShareSheet
{
    /// <param name="type">A media type, such as "text/plain".</param>
    /// <param name="file">The path of what goes with the text, if anything does.</param>
    void Show(string chooserTitle, string type, string text, string? file);
}
