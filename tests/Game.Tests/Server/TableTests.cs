/*
 * Reads binary tables through XlsxData, first with the files missing, then present, then damaged.
 * Missing or damaged tables have to give an empty result, not an exception.
 */
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Server;

public sealed class TableTests : CoreTest
{
    [Fact]
    public void NamesAndPuzzlesAreFoundOnceTheirTablesCanBeRead()
    {
        var assets = new GivenAssets();
        var tables = GameDataMgr.Instance.table;
        // These lookups come before the files exist. The same object must find the rows later, so
        // a failed read must not be remembered as the answer.
        Assert.Equal(("", null), (tables.GetNameByType(1), tables.GetMetaGameById(5)));

        assets[XlsxData.CONF_DIR + "t_PlayerNames.bytes"] = GivenAssets.Table(3, (1, "Ann"), (2, "Ann"));
        assets[XlsxData.CONF_DIR + "t_MetaGameDetails.bytes"] = GivenAssets.Table(9, (4, "other"), (5, "first"), (5, "second"));
        Assert.Equal(("", "Ann", ""), (tables.GetNameByType(0), tables.GetNameByType(1), tables.GetNameByType(2)));
        // Two rows share the id 5, and the first one counts.
        Assert.Equal("first", tables.GetMetaGameById(5)!.Description);
    }

    [Theory]
    [InlineData("0A1C080138084A016452005A0062006A0040007A008201008A01FFFFFFFF0703312C32")]
    [InlineData("0A0608014AFFFFFF7F")]
    [InlineData("0A0608014AFFFFFF3F")]
    [InlineData("0A0808014A80808080 04")]
    [InlineData("0A0408014A05 0A1041414141")]
    public void ATextLongerThanItsTableIsADamage(string bytes)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        // FromHexString accepts no spaces, so those that set the bytes apart are removed.
        Assert.Null(XlsxData.Deserialize<t_MetaGameDetails_List>(Convert.FromHexString(bytes.Replace(" ", ""))));
        // The reader has to give up without reserving room for the length the text claims. The
        // bound is 1 << 20 bytes, or 1 MiB.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
    }
}
