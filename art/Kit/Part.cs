namespace Hushery.Art;

/// <summary>One sprite of a sheet, in units of the screen. With a border it can be sliced.</summary>
internal sealed record Part(string Name, int Width, int Height, int Border, Action Draw);
