using System.Diagnostics;
using Hushery.Engine;

/// <summary>Platform calls of the script layer. Scripts may end this program, but no other, and start none.</summary>
[HotPatchable]
public partial class PluginTools : Singleton<PluginTools>
{
    public void KillRunningProcess() => Device.Quit();

    public void KillProcess(string name)
    {
        if (name == OwnName)
            Device.Quit();
        else
            Log.Warning($"Refused to end the process '{name}'.");
    }

    /// <summary>Whether the name of any running process contains the text.</summary>
    public bool CheckProcess(string name)
    {
        var found = ProcessNames().FindAll(process => process.Name.Contains(name, StringComparison.Ordinal));
        foreach (var process in found)
            Log.Info(process.Name + "正在运行");
        return found.Count > 0;
    }

    public void StartProcess(string path) => Log.Warning($"Refused to start the program '{path}'.");

    public void ListAllAppliction()
    {
        foreach (var (id, name) in ProcessNames())
            Log.Info($"应用ID:{id}应用名:{name}");
    }

    public void TailTest() => Log.Warning("Refused to start and end a browser.");

    /// <summary>Lays out at once every size-fitted rectangle from the node up to the top of the scene.</summary>
    public void ContentSizeFitterRefresh(Transform? node) => SizeFitter.RefitUp(node);

    private static string OwnName
    {
        get
        {
            using var own = Process.GetCurrentProcess();
            return own.ProcessName;
        }
    }

    private static List<(int Id, string Name)> ProcessNames()
    {
        var names = new List<(int, string)>();
        foreach (var process in Process.GetProcesses())
        {
            using (process)
            {
                try
                {
                    names.Add((process.Id, process.ProcessName));
                }
                catch (InvalidOperationException)
                {
                    // It has ended meanwhile.
                }
            }
        }

        return names;
    }
}
