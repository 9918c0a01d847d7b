namespace Hushery.Engine;

/// <summary>Marks what templates set and copies take over. Everything else is run-time state.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SettingAttribute : Attribute
{
    /// <summary>The code can't do without this reference: the check of templates fails when it is empty.</summary>
    public bool Required { get; set; }
}
