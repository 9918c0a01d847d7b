namespace Hushery.Engine;

/// <summary>Receives log lines, one at a time, on whichever thread wrote them. It must not wait for another thread.</summary>
public interface ILogSink
{
    void Write(in LogLine line);
}
