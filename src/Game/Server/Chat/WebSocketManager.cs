using Framework;

/// <summary>Holds the connection of the test chat.</summary>
public class WebSocketManager : CMonoSingleton<WebSocketManager>;
