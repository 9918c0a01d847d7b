using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Compliance;

/// <summary>The module of the rules for minors and guests. This version of the SDK has their records, but no check that fills them.</summary>
public sealed class TrelvanCompliance(TrelvanConfiguration? configuration, TrelvanContent? content) : AbstractBaseModule(configuration, content)
{
    public override void Destroy()
    {
    }
}
