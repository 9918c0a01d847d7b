namespace Hushery.LocalServices;

/// <summary>A time answer that a client must not believe.</summary>
public enum BadTime
{
    Silence,
    Short,
    NoStratum,
    NoTime,
}

/// <summary>Answers time queries over UDP with the services' clock.</summary>
public sealed class TimeAnswers
{
    public int Port { get; }

    /// <summary>How many queries have arrived.</summary>
    public int Queries { get; }

    /// <summary>Spoils the next answer. Several are used in order.</summary>
    public void Prepare(BadTime answer) => throw new NotImplementedException();
}
