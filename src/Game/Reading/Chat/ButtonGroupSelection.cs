using Hushery.Engine;

/// <summary>An option's button that scripts fill themselves.</summary>
[ScriptVisible]
public class ButtonGroupSelection : ChoiceButton;
