namespace Hushery.DeviceServices;

/// <summary>A line to write in. <see cref="SheetHandle.TextOf"/> knows it by its name, which it shows while it is empty.</summary>
public sealed record SheetField(string Name, int MostCharacters = 200, bool IsMasked = false);
