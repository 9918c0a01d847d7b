using Framework;

/// <summary>The same singleton for classes outside the framework.</summary>
public abstract class Singleton<T> : CSingleton<T> where T : Singleton<T>, new();
