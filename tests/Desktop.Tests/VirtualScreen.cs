using System.Buffers.Binary;
using System.Diagnostics;

namespace Hushery.Desktop.Tests;

/// <summary>A screen of its own, on which nobody else works. Its pixels lie in a file.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("hushery-screen-").FullName;
    private readonly Process server;

    public VirtualScreen(int width, int height)
    {
        // It would begin anew whenever its last client leaves, and turn away who comes just then.
        server = Process.Start(new ProcessStartInfo("Xvfb",
            ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-fbdir", folder, "-nolisten", "tcp", "-noreset"])
        { RedirectStandardOutput = true, RedirectStandardError = true })!;
        server.ErrorDataReceived += (_, _) => { };
        server.BeginErrorReadLine();
        Display = ":" + (server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The virtual screen did not start."));
    }

    public string Display { get; }

    /// <summary>What the screen shows now.</summary>
    public Picture Read()
    {
        byte[] file;
        using (var stream = new FileStream(Path.Combine(folder, "Xvfb_screen0"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
        {
            file = new byte[stream.Length];
            stream.ReadExactly(file);
        }
        // A window dump: a header of big-endian numbers, a colour table, then blue, green, red and a spare byte for each pixel.
        int Header(int index) => BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(index * 4));
        return new Picture(file, Header(0) + Header(19) * 12, Header(4), Header(5), Header(12));
    }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        Directory.Delete(folder, true);
    }
}

/// <summary>Pixels as 0xRRGGBB, from the upper left.</summary>
internal sealed record Picture(byte[] File, int Start, int Width, int Height, int RowBytes)
{
    public int this[int x, int y] => BinaryPrimitives.ReadInt32LittleEndian(File.AsSpan(Start + y * RowBytes + x * 4)) & 0xFFFFFF;
}
