using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>Filters events, writes them to one recorder, and has that upload when its triggers say so.</summary>
public abstract class EventHubClient
{
    private readonly ClientFacts facts;
    private readonly AWSKinesisStream stream;
    private readonly UploadingTrigger uploadingTrigger;
    private readonly WriteEventFilter? writeEventFilter;

    private protected EventHubClient(ClientFacts facts, AWSKinesisStream stream, UploadingTrigger uploadingTrigger)
    {
        this.facts = facts;
        this.stream = stream;
        this.uploadingTrigger = uploadingTrigger;
    }

    /// <summary>A client that follows a strategy.</summary>
    /// <param name="type">Clients of one type share their record count and their time of the last upload.</param>
    private protected EventHubClient(ClientFacts facts, AWSKinesisStream stream, StrategyChoice strategy, string type)
        : this(facts, stream, new UploadingTrigger(strategy,
            new DeviceEventTrigger(), new VolumeTrigger(type.ToUpperInvariant(), stream.VolumeDirectory), new FlushingCycleTrigger(type))) =>
        writeEventFilter = new WriteEventFilter(strategy);

    public void Send(EventPackage package)
    {
        if (string.IsNullOrEmpty(package.EventValue.Name)) Log.Error("An event without a name is dropped.");
        else Send(package.EventValue, package.Escalation, package.Importance);
    }

    /// <summary>False when the event was not written.</summary>
    public virtual bool Send(RawEvent rawEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance) =>
        Write(rawEvent, escalation, importance);

    public abstract string PrefixEventName();

    public virtual void OnEventHubInit() => UploadIfDue(new EmptyEventPacket());

    public virtual void OnGameIdChanged(string olderGameId, string newGameId)
    {
    }

    public virtual void OnTrelvanIdChanged(string olderTrelvanId, string newTrelvanId)
    {
    }

    private protected void SendDeviceEvent(AbstractDeviceEvent deviceEvent)
    {
        if (Write(AbstractDeviceEvent.Generate(), TrelvanEventEscalation.Level2, TrelvanEventImportance.Crucial)) deviceEvent.Update();
        else UniformLogger.Info(EventHub.Tag, "record device Event error!!");
    }

    /// <summary>Has the recorder upload; the triggers don't hear of it.</summary>
    private protected void Upload()
    {
        if (facts.Mode == Mode.Normal) stream.Flush();
    }

    private bool Write(RawEvent rawEvent, TrelvanEventEscalation escalation, TrelvanEventImportance importance)
    {
        if (facts.Mode == Mode.Close) return false;
        var packet = new SingleEventPacket(
            facts.ContextProvider.CreateEventPacketContext(), rawEvent, facts.Ip, (int)escalation + (int)importance, facts.GameVersionName);
        if (writeEventFilter?.IsEventDiscard(packet) == true) return false;
        if (!rawEvent.Name.StartsWith(PrefixEventName(), StringComparison.Ordinal)) rawEvent.Name = PrefixEventName() + rawEvent.Name;
        stream.Write(packet);
        UploadIfDue(packet);
        return true;
    }

    // The triggers are asked in every mode, so that they go on counting.
    private void UploadIfDue(EventPacket packet)
    {
        if (!uploadingTrigger.ShouldFlush(packet) || facts.Mode != Mode.Normal) return;
        stream.Flush();
        uploadingTrigger.Flush();
    }
}
