/// <summary>The callback of server requests. It hides the standard delegate of the same name.</summary>
public delegate void EventHandler(object? arg);
