using Framework;
using Hushery.Engine;

/// <summary>The sprite atlases that scripts use.</summary>
[HotPatchable]
public class AbAtlasMgr : CSingleton<AbAtlasMgr>;
