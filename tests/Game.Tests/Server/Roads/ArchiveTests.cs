/*
 * Checks how the table archive and the chapter files are loaded when a download or the stored copy
 * is damaged, and how the archive's file name is taken from its address. LibraryTest supplies the
 * client, the tables and the helpers that load and restart. A prepared reply serves one request,
 * after which the server sends the sound file again.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server.Roads;

public sealed class ArchiveTests : LibraryTest
{
    [Fact]
    public void ADamagedArchiveIsFetchedOnceMoreAndThenReported()
    {
        Client.Services.Prepare(ArchivePath, PreparedReply.ChangedByte);
        LoadArchive();
        Assert.NotNull(Table.GetJDTBookDetailInfo(Book));
        Assert.Contains(Client.LogLines, line => line.Contains("100.json.gz' can't be read"));

        Restart();
        // The damaged copy on disk takes the place of the first attempt, so one damaged download
        // is enough to make this load fail. The load after it gets the sound file.
        Files.WriteText(AbUtility.CacheFolder + "100.json.gz", "damaged on disk");
        Client.Services.Prepare(ArchivePath, PreparedReply.ChangedByte);
        LoadArchive(isSound: false);
        LoadArchive();
    }

    [Fact]
    public void ADamagedChapterIsFetchedOnceMoreAndThenAtTheNextRequest()
    {
        // The first request uses two of the three damaged replies, the fetch and its one repeat,
        // and gives up. The second meets the third and then gets the sound file.
        for (var i = 0; i < 3; i++)
            Client.Services.Prepare("/resources/dialog/3/1.json.gz", PreparedReply.ChangedByte);
        FetchLines(1);
        Assert.Null(Table.GetBookChapterDialogList(Book, 1));
        Assert.Contains(Client.LogLines, line => line.Contains("3/1.json.gz"));

        FetchLines(1);
        Assert.Equal("Ebb.", Table.GetDialogItem(Book, 1, 1)!.dialog);
    }

    [Theory]
    [InlineData(@"\tables\100.json.gz", false)]
    [InlineData("/tables/100.json.gz?sign=a/b", false)]
    [InlineData("/tables/", true)]
    [InlineData("/tables/.", true)]
    [InlineData("/tables/..?a", true)]
    [InlineData("/tables/a\0b", true)]
    public void AddressNamesTheSameFileOrCountsAsNone(string end, bool isNone)
    {
        LoadArchive();
        // Clearing the table forces a second load, while the download count stays at 1, so that
        // load is served from the stored file.
        Table.serJsonDataTable = null;
        User.versionInfo!.data!.zip = Client.Services.Address + end;
        LoadArchive();

        Assert.NotNull(Table.serJsonDataTable);
        // A backslash separates like a slash, and the query is dropped before the last part is
        // taken, or "sign=a/b" would yield b. An unusable name leaves the earlier one in force.
        Assert.Equal(("100.json.gz", 1), (ABSystem.ui.jsonDataTable.jsonZipName, Client.Count(ArchivePath)));
        Assert.Equal(isNone, Client.LogLines.Contains("json GZ 压缩包 路径错误"));
    }
}
