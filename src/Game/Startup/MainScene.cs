using Hushery.Engine;

/// <summary>The scene that the program opens first, and again to reload the game.</summary>
public static class MainScene
{
    private const string Name = "Main";

    /// <summary>Settings and folders must be in place. The scene arrives at the end of the next frame.</summary>
    public static void Open()
    {
        // The oldest component runs first in every frame, so that what is queued during a frame waits for a later one.
        LoomUtil.Initialize();
        Scenes.Add(Name, static () => Resources.Load<SceneObject>("Scenes/" + Name)!);
        Scenes.Load(Name);
    }
}
