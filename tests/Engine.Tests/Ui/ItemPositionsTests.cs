/*
 * Compares ItemPositions, which finds where items of different sizes begin and which one lies at a
 * position, with a plain list added up anew each time. Both go through the same random changes,
 * and their answers must agree after each one.
 */
namespace Hushery.Engine.Tests;

public class ItemPositionsTests
{
    [Fact]
    public void AnswersAgreeWithAPlainSumAfterAnyChange()
    {
        // The fixed seed makes a failure come back in each run.
        var random = new Random(7);
        var positions = new ItemPositions(20);
        var plain = new List<float>();
        for (var round = 0; round < 300; round++)
        {
            switch (random.Next(4))
            {
                case 0:
                    var count = random.Next(450);
                    positions.SetCount(count);
                    while (plain.Count < count)
                        plain.Add(20);
                    plain.RemoveRange(count, plain.Count - count);
                    break;
                case 1:
                    // The plain list has no counterpart: this may do pending work but must not
                    // change an answer.
                    positions.UpdateLazily();
                    break;
                default:
                    if (plain.Count == 0)
                        break;
                    var changed = random.Next(plain.Count);
                    plain[changed] = random.Next(0, 90);
                    positions.SetSize(changed, plain[changed]);
                    break;
            }

            // Exact comparison works because the sizes are whole numbers and their sum stays far
            // below the point where floats lose them.
            Assert.Equal(plain.Sum(), positions.Total);
            if (plain.Count == 0)
                continue;
            var index = random.Next(plain.Count);
            var start = plain.Take(index).Sum();
            Assert.Equal(start, positions.StartOf(index));
            // An item without size covers no position and so can't be found by one.
            if (plain[index] > 0)
            {
                Assert.True(positions.TryFind(start + plain[index] / 2, out var found, out var foundStart));
                Assert.Equal((index, start), (found, foundStart));
            }
        }
    }

    /// <summary>
    /// With three items of 20, position 20 already belongs to the second. The very end, 60, has no
    /// item after it and counts for the last; anything outside gives -1.
    /// </summary>
    [Theory]
    [InlineData(-1, -1)]
    [InlineData(0, 0)]
    [InlineData(19.9f, 0)]
    [InlineData(20, 1)]
    [InlineData(60, 2)]
    [InlineData(60.1f, -1)]
    public void EdgesBelongToTheItemThatBeginsThere(float position, int expected)
    {
        var positions = new ItemPositions(20);
        positions.SetCount(3);
        Assert.Equal(expected >= 0, positions.TryFind(position, out var index, out _));
        Assert.Equal(expected, index);
    }
}
