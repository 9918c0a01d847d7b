using Hushery.Engine;
using Rl = Raylib_cs.Rlgl;

namespace Hushery.Desktop;

/// <summary>
/// The large textures that were freed last. Each serves the next one of its size: drivers take longer to find fresh memory than
/// to fill it, and the heap of the one that draws without a graphics card would grow with every picture.
/// </summary>
internal static class SpareTextures
{
    private const int LeastPixels = 1 << 18, MostPixels = 1 << 23;

    // The device may still be drawing with one that was freed just now, and filling it would wait for that.
    private const int FramesOfRest = 4;

    private static readonly List<(uint Id, int Width, int Height, int FreedIn)> spares = [];

    static SpareTextures() => ProcessState.Register(spares.Clear);

    /// <summary>0 when there is none.</summary>
    public static uint Take(int width, int height)
    {
        var place = spares.FindIndex(spare => spare.Width == width && spare.Height == height && Time.FrameNumber - spare.FreedIn >= FramesOfRest);
        if (place < 0)
            return 0;
        var id = spares[place].Id;
        spares.RemoveAt(place);
        return id;
    }

    public static void Keep(uint id, int width, int height)
    {
        if (id == 0 || width * height < LeastPixels)
        {
            Rl.UnloadTexture(id);
            return;
        }
        spares.Add((id, width, height, Time.FrameNumber));
        while (spares.Sum(spare => spare.Width * spare.Height) > MostPixels)
        {
            Rl.UnloadTexture(spares[0].Id);
            spares.RemoveAt(0);
        }
    }
}
