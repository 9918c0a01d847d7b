using Hushery.Engine;

public class Defines : Component;

/// <summary>Marks fields that editors show but don't change.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ReadOnlyAttribute : Attribute;
