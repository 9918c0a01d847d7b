namespace Hushery.DeviceServices;

/// <summary>One entry of a page's list: a text, a smaller one below it, and something to press at its right.</summary>
public sealed record SheetRow(string Text, string Detail = "", SheetAction? Action = null);
