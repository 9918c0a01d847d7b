/*
 * Copies an array whose nodes point back to that same array, and checks that identity and loops
 * survive while nothing is shared with the source.
 */
namespace Hushery.Game.Tests.Core;

public class DeepCopyTests
{
    private record Node(string Name, List<int> Numbers)
    {
        public Node?[] Others = [];
    }

    [Fact]
    public void DeepCopiesShareNothing()
    {
        // The two records are equal by value but are separate objects, so a copier that recognises
        // nodes by equality would merge them into one.
        Node first = new("a", [1, 2]), equal = first with { };
        first.Others = equal.Others = [first, equal];

        var copies = Utility.DeepCopyBySerialization(first.Others)!;
        // Changes the source after copying, so a shared list would show up as a 3 in the copy.
        first.Numbers.Add(3);

        Assert.NotSame(copies[0], copies[1]);
        Assert.Same(copies, copies[1]!.Others);
        Assert.Equal([1, 2], copies[0]!.Numbers);
    }
}
