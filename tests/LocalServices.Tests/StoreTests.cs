/*
 * Checks that the local services' store keeps a call whole or not at all, and copes with locks,
 * copying and damage of its file. Most tests play as Ann through a server whose database lies on
 * disk, then disturb it through a second connection or its raw bytes; the last one drives a
 * ServiceStore directly. Expected balances follow from a start of 50 diamonds and a step that
 * costs 20.
 */
using Microsoft.Data.Sqlite;

namespace Hushery.LocalServices.Tests;

public class StoreTests() : GameServerTest(isOnDisk: true)
{
    private string Database => Path.Combine(DataFolder, "services.db");

    [Fact]
    public async Task ACallThatRaisesKeepsNeitherHalf()
    {
        await Ann.Open(1);
        // FAIL, unlike ABORT, keeps earlier changes and leaves the transaction open, so the 50
        // diamonds stay only if the server rolls the call back itself.
        using var other = Connect("CREATE TRIGGER fault BEFORE INSERT ON progress BEGIN SELECT RAISE(FAIL, 'Broken'); END");

        await FailsWithStatus500(TestPlayer.Stepping(3, 2));

        Assert.Equal((50, (0, 1)), (Ann.Balances.Diamonds, Ann.Place));
        other.Run("DROP TRIGGER fault");
        (await Ann.Step(3, 2)).Has("{user_diamond:30, diamond_price:20}");
    }

    [Fact]
    public async Task ALockedFileIsNoDamage()
    {
        // The second connection holds SQLite's write lock until the block ends, so the same
        // opening fails inside it and works afterwards.
        using (Connect("BEGIN IMMEDIATE"))
            await FailsWithStatus500(TestPlayer.Opening(1));

        await Ann.Open(1);
        Assert.Empty(Directory.GetFiles(DataFolder, "damaged*"));
    }

    [Fact]
    public async Task ACopyOfTheRunningStoreHoldsEveryAnsweredStep()
    {
        await Ann.Open(1);
        await Ann.Step(3, 2);
        var copy = Directory.CreateDirectory(Path.Combine(Library.Folder, "copy")).FullName;
        foreach (var file in Directory.GetFiles(DataFolder))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));

        await Restart(dataFolder: copy);

        (await Ann.Open(1)).Has("{diamond:30, 'step_info.dialogid':5}");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8192)]
    public async Task ADamagedFileIsMovedAside(int soundBytes)
    {
        await Ann.ReadFirstChapter();

        await Restart(() =>
        {
            var bytes = File.ReadAllBytes(Database);
            // 0 overwrites the header too, while 8192 leaves a readable start with the damage
            // farther in.
            bytes.AsSpan(soundBytes).Fill(0x55);
            File.WriteAllBytes(Database, bytes);
        });

        Assert.Contains("services.db is damaged", Assert.Single(Log));
        Assert.Single(Directory.GetFiles(DataFolder, "damaged-*services.db"));
        (await Ann.Open(1)).Has("{diamond:50}");
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void ARefusalTakesBackItsWorkUnlessThatStands(bool workStands, long rows)
    {
        using var store = new ServiceStore("", new ServiceClock(), Log.Enqueue);
        store.Define("CREATE TABLE notes (text);");

        Assert.Throws<Refusal>(() => store.Use(() =>
        {
            // The insert runs in a nested Use, so the refusal thrown in the outer one decides
            // whether its row stays.
            store.Use(() => store.Connection.Run("INSERT INTO notes VALUES ('a')"));
            throw new Refusal(202) { WorkStands = workStands };
        }));

        Assert.Equal(rows, store.Use(() => store.Connection.Run("SELECT count(*) FROM notes")));
    }

    private SqliteConnection Connect(string statement)
    {
        // Without pooling, disposing really closes the file and ends its locks.
        var connection = new SqliteConnection($"Data Source={Database};Pooling=False");
        connection.Open();
        connection.Run(statement);
        return connection;
    }

    /// <summary>
    /// Needs exactly one entry in Log, so it serves one failure per test.
    /// </summary>
    private async Task FailsWithStatus500(string call)
    {
        var failure = await Assert.ThrowsAsync<HttpRequestException>(() => Ann.Send(call));
        Assert.Equal(500, (int?)failure.StatusCode);
        Assert.Contains(nameof(SqliteException), Assert.Single(Log));
    }
}
