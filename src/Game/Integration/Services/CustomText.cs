using Trelvan.SDK.Foundation;

/// <summary>The game's own text widget for the SDK's templates.</summary>
public class CustomText : TrelvanCustomizedText;
