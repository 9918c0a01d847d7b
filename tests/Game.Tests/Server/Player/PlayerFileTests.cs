/*
 * Checks how UserDataManager loads the player file and how its Record methods change the books in
 * UserData. The loading tests write bytes to PlayerFile, call ReadBookData and look at UserData: a
 * sound file puts a new record there, while a damaged, missing or locked one leaves the old object
 * in place. GameClient is created before each test and disposed after it.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Server.Player;

public sealed class PlayerFileTests : IDisposable
{
    // Written out by hand, so that reader and writer can't be wrong together.
    private static readonly byte[] Sound =
    [
        0x0A, 2, (byte)'4', (byte)'2',
        0x10, 0xAC, 0x02,
        0x18, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0x01,
        0x22, 2, 0x08, 7, // a book, which is passed over
        0x30, 0,
        0x90, 0x01, 7, 0x90, 0x01, 9,
        0xA5, 0x01, 0, 0, 0xC0, 0x3F,
    ];

    private readonly GameClient client = new();

    private static string PlayerFile => Folders.PersistentData + "/UserData";
    private static UserDataManager User => UserDataManager.Instance;

    public void Dispose() => client.Dispose();

    [Fact]
    public void FileReplacesTheRecord()
    {
        Files.WriteBytes(PlayerFile, Sound);
        User.ReadBookData();

        var read = User.UserData;
        Assert.Equal(("42", 300, -1, 0, 1, 1.5f), (read.UserID, read.KeyNum, read.DiamondNum, read.BgMusicIsOn, read.TonesIsOn, read.AutoSpeed));
        Assert.Equal([7, 9], read.bookList);
        // The file does contain a book, but reading skips it without failing and without adding an
        // entry.
        Assert.Empty(read.BookDataList);
    }

    [Theory]
    [InlineData("0A0541")]
    [InlineData("0F")]
    [InlineData("00")]
    [InlineData("120141")]
    [InlineData("0AFFFFFFFF0F")]
    [InlineData("0AFFFFFFFF07")]
    [InlineData("10FFFFFFFFFFFFFFFFFFFFFF")]
    public void DamagedFileIsToldOfAndDeleted(string bytes)
    {
        var before = User.UserData;
        Files.WriteBytes(PlayerFile, Convert.FromHexString(bytes));
        User.ReadBookData();

        // Same compares references, so this also fails if a half-read record, or a fresh one with
        // equal values, takes the old one's place.
        Assert.Same(before, User.UserData);
        Assert.False(File.Exists(PlayerFile));
        Assert.Contains(client.LogLines, line => line.StartsWith("The player file is damaged"));
    }

    [Fact]
    public void MissingOrLockedFileChangesNothing()
    {
        var before = User.UserData;
        User.ReadBookData();
        Assert.False(File.Exists(PlayerFile));

        Files.WriteBytes(PlayerFile, Sound);
        // FileShare.None makes opening the file a second time fail. That must not count as damage,
        // which would delete the file: the last read below still finds it and loads it.
        using (File.Open(PlayerFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            User.ReadBookData();
        Assert.Same(before, User.UserData);

        User.ReadBookData();
        Assert.Equal("42", User.UserData.UserID);
    }

    [Fact]
    public void OnlyBooksThatWereBegunAreRecorded()
    {
        var book = new BookData { BookID = 7, PlayerDetailsID = 5 };
        User.UserData.BookDataList.Add(book);
        // Role 0 is recorded as 1: PlayerDetailsID starts at 5 and is 1 in the check below.
        User.RecordPlayerRoleId(7, 0);
        User.RecordPlayerCurClothId(7, 3);
        User.RecordPhoneMode(7, 1, 4);
        // Book 8 is not in the list, so the name is dropped: no second entry appears, and book 7
        // keeps the name PLAYER.
        User.RecordPlayerName(8, "Ann");

        Assert.Equal((1, 3, true, 4, "PLAYER"), (book.PlayerDetailsID, book.PlayerClothes, book.IsPhoneCallMode, book.PhoneRoleID, book.PlayerName));
        Assert.Single(User.UserData.BookDataList);
    }
}
