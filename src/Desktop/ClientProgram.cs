using System.Data.Common;
using System.Runtime;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.Desktop;

/// <summary>The client in its window.</summary>
internal sealed class ClientProgram : DesktopProgram
{
    private ClientSetup? setup;
    private Task preparation = Task.CompletedTask;

    protected override void Prepare(ProgramOptions options)
    {
        Log.ConsoleLevel = options.IsVerbose ? LogLevel.Info : LogLevel.Exception;
        // Before any other thread opens files: the library closes its own twice, and the second time may hit one of theirs.
        PrepareReplacement();

        // The table of texts is read before the first picture, and the scripts start soon after.
        Task.Run(ProtoMessage.WarmUp);
        Task.Run(LuaEnvironment.WarmUp);
        try
        {
            setup = new ClientSetup(Folders.DefaultUserRoot, options.Scenario, device: options.Device, keep: options.KeepsData, link: options.Link);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or DbException)
        {
            throw new StartException($"Hushery can't keep its data in {Folders.DefaultUserRoot}: {exception.Message}");
        }
        preparation = Task.Run(CompileAhead);
        if (setup.LogFile is { } log)
            ConsoleSink.Print(Console.Out, $"The log goes to {log.Path}");
    }

    protected override void OpenFirstScene()
    {
        preparation.GetAwaiter().GetResult();
        MainScene.Open();
    }

    protected override void End() => setup?.Dispose();

    // Idle cores compile what the last start needed. It takes a fifth off the way to the library.
    private static void CompileAhead()
    {
        ProfileOptimization.SetProfileRoot(Folders.Cache);
        ProfileOptimization.StartProfile("start.profile");
    }

    // Before the first scene: what is already compiled can't be replaced any more.
    private static void PrepareReplacement()
    {
        Exception? failure = null;
        // The library writes a part of itself to the disk and runs it from there, which not every disk allows.
        foreach (var folder in (string[])[Folders.DefaultUserRoot, Path.GetTempPath(), AppContext.BaseDirectory])
        {
            try
            {
                // At the first start there is no data folder yet.
                AppContext.SetData("MonoMod.HelperDropPath", Directory.CreateDirectory(folder).FullName);
                MethodReplacement.Prepare(typeof(SdkSettings).Assembly);
                MethodReplacement.Prepare(typeof(MainScene).Assembly);
                return;
            }
            catch (Exception exception)
            {
                failure ??= exception.GetBaseException();
                RemoveLeftovers(folder);
            }
        }
        Log.Warning($"Scripts can't replace methods in this run: {failure!.Message}");
    }

    // The library takes its part away only once it runs.
    private static void RemoveLeftovers(string folder)
    {
        try
        {
            foreach (var left in Directory.GetFiles(folder, "mm-exhelper*"))
                File.Delete(left);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Another user has left some there.
        }
    }
}
