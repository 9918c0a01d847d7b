using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Server;

public sealed class TableTests : CoreTest
{
    [Fact]
    public void NamesAndPuzzlesAreFoundOnceTheirTablesCanBeRead()
    {
        var assets = new GivenAssets();
        var tables = GameDataMgr.Instance.table;
        Assert.Equal(("", null), (tables.GetNameByType(1), tables.GetMetaGameById(5)));

        assets[XlsxData.CONF_DIR + "t_PlayerNames.bytes"] = GivenAssets.Table(3, (1, "Ann"), (2, "Ann"));
        assets[XlsxData.CONF_DIR + "t_MetaGameDetails.bytes"] = GivenAssets.Table(9, (4, "other"), (5, "first"), (5, "second"));
        Assert.Equal(("", "Ann", ""), (tables.GetNameByType(0), tables.GetNameByType(1), tables.GetNameByType(2)));
        Assert.Equal("first", tables.GetMetaGameById(5)!.Description);
    }
}
