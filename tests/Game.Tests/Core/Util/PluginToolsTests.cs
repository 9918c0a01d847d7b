/*
 * Checks that the process helpers offered to scripts can end just the running program, by way of
 * its loop, and that a deep copy is independent of its source.
 */
using System.Diagnostics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class PluginToolsTests : CoreTest
{
    [Fact]
    public void Scripts_end_this_program_the_ordinary_way_and_no_other()
    {
        // A real foreign process with a matching name is the target that must survive.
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
            // Needed on a failed assertion too, or the process would run on for its 30 seconds.
            other.Kill();
        }
    }

    private class Node
    {
        public string Name { get; set; } = "";
        public List<int> Numbers = [];
        public Node? Next;
    }

    [Fact]
    public void Deep_copies_share_nothing()
    {
        var original = new Node { Name = "a", Numbers = [1, 2] };
        // The node points to itself, so a copier that does not track visited objects would not
        // end. The copy's own link must lead to the copy.
        original.Next = original;

        var copy = Utility.DeepCopyBySerialization(original)!;
        original.Numbers.Add(3);

        Assert.Equal(("a", copy), (copy.Name, copy.Next));
        Assert.Equal([1, 2], copy.Numbers);
    }
}
