namespace Hushery.Engine;

/// <summary>An asset that is nothing but settings, marked and written like those of a component.</summary>
public abstract class DataObject : EngineObject;
