namespace Hushery.Engine;

internal sealed class DrawList;
