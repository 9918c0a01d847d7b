/*
 * Carries the rating mode, whose numbers the configuration uses: 0 Disable, 1 Standard, 2
 * Minimized.
 */
using Hushery.Engine;

namespace Trelvan.SDK.Modules.AppConf;

public enum TrelvanAppRatingMode { Disable, Standard, Minimized }

[ScriptVisible]
public sealed class TrelvanAppRatingStatus(TrelvanAppRatingMode mode)
{
    public TrelvanAppRatingMode GetMode() => mode;
}
