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
        // Takes as long as all the rest until the first scene.
        var replacement = Task.Run(PrepareReplacement);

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
        preparation = Task.Run(async () =>
        {
            await replacement;
            CompileAhead();
        });
        if (setup.LogFile is { } log)
            Console.WriteLine($"The log goes to {log.Path}");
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
        try
        {
            // The library writes a part of itself to the disk and runs it from there, which the folder for temporary files may forbid.
            AppContext.SetData("MonoMod.HelperDropPath", Directory.CreateDirectory(Folders.DefaultUserRoot).FullName);
            MethodReplacement.Prepare(typeof(SdkSettings).Assembly);
            MethodReplacement.Prepare(typeof(MainScene).Assembly);
        }
        catch (Exception exception)
        {
            Log.Warning($"Scripts can't replace methods in this run: {exception.GetBaseException().Message}");
            // It takes the part away only after running it.
            foreach (var left in Directory.GetFiles(Folders.DefaultUserRoot, "mm-exhelper*"))
                File.Delete(left);
        }
    }
}
