namespace Hushery.Engine;

/// <summary>A texture that cameras draw into, with a depth buffer.</summary>
public sealed class RenderTexture : Texture
{
    private const int MostSpare = 8;

    private static readonly List<RenderTexture> Spare = [];
    private bool isTemporary;

    static RenderTexture() => ProcessState.Register(() =>
    {
        Spare.Clear();
        Active = null;
    });

    public RenderTexture(int width, int height) : base(width, height, false, null) => Name = $"{width} x {height}";

    /// <summary>Where <see cref="Texture.ReadPixels"/> reads. Null stands for the screen.</summary>
    public static RenderTexture? Active { get; set; }

    /// <summary>One for a short use. <see cref="Release"/> gives it back.</summary>
    public static RenderTexture Temporary(int width, int height)
    {
        for (var i = Spare.Count - 1; i >= 0; i--)
        {
            var texture = Spare[i];
            if (texture.Width != width || texture.Height != height || !texture.Exists())
                continue;
            Spare.RemoveAt(i);
            return texture;
        }
        return new RenderTexture(width, height) { isTemporary = true };
    }

    /// <summary>Frees what the device holds; a temporary one is kept for the next who needs its size.</summary>
    public void Release()
    {
        if (Active == this)
            Active = null;
        if (isTemporary)
        {
            if (Spare.Contains(this))
                return;
            Spare.Add(this);
            if (Spare.Count > MostSpare)
            {
                Spare[0].DestroyNow();
                Spare.RemoveAt(0);
            }
            return;
        }
        Drawing.FreeLater(Device);
        Device = null;
    }

    internal override void Upload(IRenderer renderer) { }
}
