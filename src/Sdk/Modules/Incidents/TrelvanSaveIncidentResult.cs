using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Incidents;

public delegate void TrelvanSaveIncidentResultDelegate(TrelvanError error, TrelvanSaveIncidentResult result);

/// <param name="Code">The failure's or the service's own code; none for a success.</param>
public sealed record TrelvanSaveIncidentResult(bool IsSuccess, string? Code)
{
    internal static TrelvanSaveIncidentResult Of(TrelvanError error) => new(error.IsNone(), error.IsNone() ? null : error.GetBaseErrorCode());
}
