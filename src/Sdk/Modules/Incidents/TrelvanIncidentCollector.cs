using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Incidents;

/// <summary>Sends fault reports to the publisher. Nothing is stored or tried again later.</summary>
public sealed class TrelvanIncidentCollector : AbstractBaseModule
{
    private readonly IncidentService service;

    public TrelvanIncidentCollector(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content) =>
        service = new IncidentService(this.configuration);

    /// <summary>Answers once, in a later frame.</summary>
    public void SaveIncident(TrelvanIncident incident, TrelvanSaveIncidentResultDelegate? resultDelegate) => service.Collect(incident, resultDelegate);

    public override void Destroy()
    {
    }
}
