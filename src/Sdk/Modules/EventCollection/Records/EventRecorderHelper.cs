using Hushery.Engine;

namespace Trelvan.SDK.Modules.EventCollection;

public interface IEventRecorderHelper
{
    /// <param name="directory">Records wait below <see cref="EventRecorderHelper.WaitingFolder"/> in it. Recorders may share one.</param>
    IStreamService CreateRecorder(StreamConfig stream, string directory);

    /// <summary>The time of an event that happens now. Any thread.</summary>
    string GetAWSServerTimestamp();
}

/// <summary>The platform's event recorders. Without a platform, events go nowhere.</summary>
public static class EventRecorderHelper
{
    public const string WaitingFolder = "KinesisRecorder";

    private static readonly ProcessWide<IEventRecorderHelper?> platform = new(() => null);

    public static IEventRecorderHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static string GetAWSServerTimestamp() => Platform?.GetAWSServerTimestamp() ?? "";
}
