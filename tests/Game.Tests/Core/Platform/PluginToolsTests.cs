/*
 * Runs a second process beside the test and checks that PluginTools can see it but does not end
 * it. Only KillRunningProcess may end something, and that is this program's own loop, by an
 * ordinary quit.
 */
using System.Diagnostics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class PluginToolsTests : CoreTest
{
    [Fact]
    public void ScriptsEndThisProgramTheOrdinaryWayAndNoOther()
    {
        // Under a name of its own: should the refusal break, nobody else's program ends.
        var name = $"idle{Guid.NewGuid():N}"[..14];
        // The process takes the name of the link, and its 14 characters fit into the 15 that Linux
        // keeps of a process name.
        var program = File.CreateSymbolicLink(Path.Combine(Path.GetTempPath(), name), "/bin/sh");
        // The shell waits for a line from the redirected input, so it stays alive until it is
        // killed below.
        using var other = Process.Start(new ProcessStartInfo(program.FullName, ["-c", "read line"]) { RedirectStandardInput = true })!;
        try
        {
            Assert.True(PluginTools.Instance.CheckProcess(name));
            PluginTools.Instance.KillProcess(name);
            PluginTools.Instance.StartProcess(program.FullName);
            PluginTools.Instance.TailTest();
            // A step gives a wrongly requested quit the chance to show before the check.
            Loop.Step(0.016f);
            Assert.False(other.HasExited || Loop.HasQuit);

            PluginTools.Instance.KillRunningProcess();
            Loop.Step(0.016f);
            Assert.True(Loop.HasQuit);
        }
        finally
        {
            other.Kill();
            program.Delete();
        }
    }
}
