namespace Framework;

/// <summary>The application's root component, which outlives all scenes.</summary>
public abstract class GameFramework : CMonoSingleton<GameFramework>;
