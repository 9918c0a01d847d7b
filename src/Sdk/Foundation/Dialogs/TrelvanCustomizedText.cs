using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>The text widget of the SDK's panels.</summary>
public class TrelvanCustomizedText : Label;
