using System.Diagnostics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class PluginToolsTests : CoreTest
{
    [Fact]
    public void ScriptsEndThisProgramTheOrdinaryWayAndNoOther()
    {
        using var other = Process.Start("sleep", "30");
        try
        {
            PluginTools.Instance.KillProcess("sleep");
            PluginTools.Instance.StartProcess("sleep");
            PluginTools.Instance.TailTest();
            Loop.Step(0.016f);
            Assert.False(other.HasExited || Loop.HasQuit);

            PluginTools.Instance.KillRunningProcess();
            Loop.Step(0.016f);
            Assert.True(Loop.HasQuit);
        }
        finally
        {
            other.Kill();
        }
    }
}
