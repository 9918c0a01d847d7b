/// <summary>The Firebase client on the device.</summary>
public interface IAnalyticsClient
{
    /// <param name="answer">Gets 0 when the client can work. It may be called on any thread.</param>
    void CheckAndFixDependencies(Action<int> answer);

    void LogEvent(string name, IReadOnlyDictionary<string, string> parameters);

    /// <param name="answer">Gets null when there is no id. It may be called on any thread.</param>
    void FetchInstanceId(Action<string?> answer);

    void RecordCrash(Exception failure);
}
