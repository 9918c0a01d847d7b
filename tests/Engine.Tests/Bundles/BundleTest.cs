using System.Text;

namespace Hushery.Engine.Tests;

/// <summary>A fresh process with folders of its own, and bundles written on demand.</summary>
public abstract class BundleTest : IDisposable
{
    protected BundleTest()
    {
        ProcessState.ClearAll();
        Folders.Use(Disk["user"], Disk["content"]);
        Log.ConsoleLevel = LogLevel.Exception;
        Lines = new LogCapture();
    }

    protected TempFolder Disk { get; } = new();

    protected LogCapture Lines { get; }

    public void Dispose()
    {
        ProcessState.ClearAll();
        Disk.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A bundle's bytes from source files below "Assets/". A content is a text or bytes.</summary>
    protected static byte[] Pack(string name, string[] needs, params (string Source, object Content)[] files)
    {
        var packed = new MemoryStream();
        BundleFormat.Write(packed, name, needs, files.Select(file =>
        {
            var data = file.Content as byte[] ?? Encoding.UTF8.GetBytes((string)file.Content);
            return new BundleEntry(BundleFormat.AssetPath("Assets/" + file.Source, data), data);
        }));
        return packed.ToArray();
    }

    protected Bundle Open(string name, string[] needs, params (string Source, object Content)[] files)
    {
        File.WriteAllBytes(Disk[name], Pack(name, needs, files));
        return Bundle.Open(Disk[name])!;
    }

    /// <summary>Runs frames that take no time until the operation is done.</summary>
    protected static T Await<T>(T operation) where T : IOperation
    {
        Until(() => operation.IsDone);
        return operation;
    }

    protected static void Until(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        Loop.Step(0);
        return condition();
    }, Patience.Time));
}
