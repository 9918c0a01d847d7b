/*
 * Checks that a BaseDialogData takes over the fields of a JDT_Dialog and that its personalities
 * can be read by any index.
 */
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Reading.Chat;

public class DialogRecordTests : CoreTest
{
    [Fact]
    public void EveryFieldThatALineHasTooIsTakenFromIt()
    {
        var line = new JDT_Dialog();
        var number = 0;
        // Names are matched without regard to case. Each source field then gets its own number, so
        // a value copied from the wrong field shows up, and the comparison goes through text
        // because the two types may differ.
        var pairs = typeof(BaseDialogData).GetFields().Where(field => !field.FieldType.IsArray)
            .Join(typeof(JDT_Dialog).GetFields(), to => to.Name, from => from.Name, (to, from) => (to, from), StringComparer.OrdinalIgnoreCase).ToList();
        foreach (var (_, from) in pairs)
            from.SetValue(line, Convert.ChangeType(++number, from.FieldType));

        var record = new BaseDialogData(line);
        Assert.NotEmpty(pairs);
        Assert.All(pairs, pair => Assert.Equal(pair.from.GetValue(line)!.ToString(), pair.to.GetValue(record)?.ToString()));
        Assert.Equal([line.next_1, line.next_2, line.next_3, line.next_4], record.GetSelectionsNext());
    }

    /// <summary>
    /// The index counts from 0, so 3 reads Personalist4.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "")]
    [InlineData(3, "bold")]
    [InlineData(4, "")]
    public void APersonalityIsNeverNull(int index, string expected) => Assert.Equal(expected, new BaseDialogData { Personalist4 = "bold" }.GetPersonalist(index));
}
