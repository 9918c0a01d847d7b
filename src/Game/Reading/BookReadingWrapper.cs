using Framework;
using Hushery.Engine;

/// <summary>The compiled side of the script layer's reading view.</summary>
[HotPatchable]
public class BookReadingWrapper : CSingleton<BookReadingWrapper>;
