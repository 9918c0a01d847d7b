/// <summary>The network behind <see cref="CorvaneAdsSdk"/>.</summary>
public interface ICorvaneNetwork
{
    bool IsAvailable { get; }

    /// <param name="answer">Called once, in a later frame, when the video has closed: whether the reward was earned.</param>
    void Show(string placement, Action<bool> answer);
}
