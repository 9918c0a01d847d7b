using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>A picture on the graphics device. Row 0 is the bottom one, alpha is straight.</summary>
public class Texture : EngineObject
{
    /// <summary>What graphics devices take.</summary>
    public const int LargestSide = 16384;

    private Color32[]? pixels;

    /// <summary>The picture's file, until it is drawn for the first time: many never are.</summary>
    private byte[]? file;
    private int changedFrom, changedTo;
    private int uploadedTo;

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="readable">Whether the pixels stay in memory once the device has them.</param>
    public Texture(int width, int height, bool readable = true) : this(width, height, readable, NewPixels(width, height)) { }

    private protected Texture(int width, int height, bool readable, Color32[]? pixels)
    {
        CheckSize(width, height);
        Width = width;
        Height = height;
        Readable = readable;
        this.pixels = pixels;
    }

    // The device's copy outlives a collected texture until the main thread comes round to it.
    ~Texture() => Drawing.FreeLater(Device);

    /// <summary>One white pixel, for everything that is drawn without a picture.</summary>
    public static Texture White { get; } = CreateWhite();

    public int Width { get; private set; }
    public int Height { get; private set; }
    public bool Readable { get; private set; }

    /// <summary>Blends between pixels when shown larger or smaller.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>Coordinates beyond 0 to 1 begin again instead of holding the edge.</summary>
    public bool Repeats { get; init; }

    /// <summary>What the renderer keeps for this texture.</summary>
    public DeviceResource? Device { get; set; }

    public override long MemorySize => (long)Width * Height * 4;

    /// <summary>All pixels, row by row from the bottom. Call <see cref="Apply()"/> after a change.</summary>
    public Span<Color32> Pixels => pixels ?? throw new InvalidOperationException($"The pixels of texture '{Name}' are not readable.");

    public Color32 GetPixel(int x, int y) => Pixels[Clamp(y, Height) * Width + Clamp(x, Width)];

    public void SetPixel(int x, int y, Color32 color)
    {
        if ((uint)x < (uint)Width && (uint)y < (uint)Height)
            Pixels[y * Width + x] = color;
    }

    public Color32[] GetPixels() => Pixels.ToArray();

    public Color32[] GetPixels(int x, int y, int width, int height)
    {
        CheckArea(x, y, width, height);
        var part = new Color32[width * height];
        for (var row = 0; row < height; row++)
            Pixels.Slice((y + row) * Width + x, width).CopyTo(part.AsSpan(row * width));
        return part;
    }

    public void SetPixels(ReadOnlySpan<Color32> source) => SetPixels(0, 0, Width, Height, source);

    public void SetPixels(int x, int y, int width, int height, ReadOnlySpan<Color32> source)
    {
        CheckArea(x, y, width, height);
        for (var row = 0; row < height; row++)
            source.Slice(row * width, width).CopyTo(Pixels[((y + row) * Width + x)..]);
    }

    /// <summary>Shows changed pixels from the next frame on.</summary>
    public void Apply() => Apply(0, Height);

    /// <summary>Shows changed rows from the next frame on.</summary>
    public void Apply(int firstRow, int rows)
    {
        // The device is given an address: no row may lie outside.
        var (from, to) = (Math.Clamp(firstRow, 0, Height), (int)Math.Clamp((long)firstRow + rows, 0, Height));
        changedFrom = changedFrom < changedTo ? Math.Min(changedFrom, from) : from;
        changedTo = Math.Max(changedTo, to);
        Drawing.MarkChanged();
    }

    /// <summary>Takes another size and loses its content, while everyone keeps the reference.</summary>
    public void Resize(int width, int height)
    {
        pixels = NewPixels(width, height);
        file = null;
        Width = width;
        Height = height;
        (changedFrom, changedTo) = (0, 0);
        Apply();
    }

    /// <summary>
    /// Copies an area of the active render texture, or of the screen when none is active, to the place (toX, toY) here.
    /// </summary>
    public void ReadPixels(Rect area, int toX, int toY) => PixelReader.Read(RenderTexture.Active, area, this, toX, toY);

    /// <summary>Decodes a picture by its content, never by a file name; null and a log line when that is impossible.</summary>
    public static Texture? Decode(byte[]? data, bool readable = true) =>
        PictureFile.Decode(data) is var (width, height, decoded) ? new Texture(width, height, readable, decoded) : null;

    /// <summary>Whether <see cref="Decode"/> would succeed. Any thread may ask.</summary>
    public static bool CanDecode(byte[] data) => PictureFile.CanDecode(data);

    /// <summary>As <see cref="Decode"/>, for pixels that nobody reads: only the size is read now.</summary>
    public static Texture? Open(byte[]? data) =>
        PictureFile.Measure(data) is var (width, height) ? new Texture(width, height, readable: false, pixels: null) { file = data } : null;

    /// <summary>Reads and decodes on a pool thread. A later frame gets the texture, or null and the reason.</summary>
    public static void DecodeAsync(Func<byte[]> read, bool readable, Action<Texture?, string> done)
    {
        var work = PendingWork.Begin();
        Task.Run(() =>
        {
            try
            {
                var (width, height, decoded) = PictureFile.Decode(read()) ?? throw new InvalidDataException("The bytes are no picture.");
                work.End(() => done(new Texture(width, height, readable, decoded), ""));
            }
            catch (Exception e)
            {
                work.End(() => done(null, e.Message));
            }
        });
    }

    public byte[] EncodePng() => PictureFile.EncodePng(Pixels, Width, Height);

    public byte[] EncodeJpeg(int quality = 75) => PictureFile.EncodeJpeg(Pixels, Width, Height, quality);

    public override void DestroyNow()
    {
        if (this == White)
            return;
        base.DestroyNow();
        Drawing.FreeLater(Device);
        Device = null;
        pixels = null;
        file = null;
        Drawing.MarkChanged();
    }

    /// <summary>Gives the renderer what changed since it last asked.</summary>
    internal virtual void Upload(IRenderer renderer)
    {
        if (uploadedTo != Drawing.RendererNumber)
        {
            uploadedTo = Drawing.RendererNumber;
            (changedFrom, changedTo) = (0, Height);
        }
        if (changedFrom < changedTo && file != null)
        {
            UploadFile(renderer, file);
            file = null;
            changedFrom = changedTo = 0;
        }
        if (changedFrom >= changedTo || pixels == null)
            return;
        renderer.Upload(this, pixels, changedFrom, changedTo - changedFrom);
        changedFrom = changedTo = 0;
        if (!Readable)
            pixels = null;
    }

    // Only the device keeps these pixels. What is freed at once serves the next picture: fresh memory can take longer than the decoding.
    private unsafe void UploadFile(IRenderer renderer, byte[] data)
    {
        var room = NativeMemory.Alloc((nuint)(Width * Height), (nuint)sizeof(Color32));
        try
        {
            var decoded = new Span<Color32>(room, Width * Height);
            if (!PictureFile.Decode(data, decoded))
            {
                Log.Error($"The picture '{Name}' is damaged, so nothing is to be seen of it.");
                decoded.Clear();
            }
            renderer.Upload(this, decoded, 0, Height);
        }
        finally
        {
            NativeMemory.Free(room);
        }
    }

    private static Color32[] NewPixels(int width, int height)
    {
        CheckSize(width, height);
        return new Color32[width * height];
    }

    private static void CheckSize(int width, int height)
    {
        if (width is <= 0 or > LargestSide || height is <= 0 or > LargestSide)
            throw new ArgumentOutOfRangeException(nameof(width), $"A texture can't measure {width} x {height}.");
    }

    private void CheckArea(int x, int y, int width, int height)
    {
        if (x < 0 || y < 0 || width < 0 || height < 0 || width > Width - x || height > Height - y)
            throw new ArgumentOutOfRangeException(nameof(x), $"{width} x {height} pixels at ({x}, {y}) leave the texture '{Name}' of {Width} x {Height}.");
    }

    private static int Clamp(int value, int size) => Math.Clamp(value, 0, size - 1);

    private static Texture CreateWhite()
    {
        var white = new Texture(1, 1) { Name = "White", Smooth = false };
        white.Pixels[0] = Color32.White;
        return white;
    }
}
