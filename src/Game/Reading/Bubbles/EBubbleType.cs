namespace UI;

/// <summary>The side on which a bubble stands.</summary>
public enum EBubbleType { Middle, Left, Right, Count }

/// <summary>What a bubble carries. The values are the triggers of a chapter's lines.</summary>
public enum EBubbleBoxType { Text = 0, Image = 101, Voice = 102, Count = 103 }
