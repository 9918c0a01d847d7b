/*
 * Tests the key-value store on real files, including loss, locks and damage. The store is static:
 * Open moves it to a folder, and opening the same folder again makes the following reads show what
 * was saved. Dispose therefore clears the process state before it deletes the folder that the
 * store was using.
 */
using System.Text;

namespace Hushery.Engine.Tests;

public sealed class KeyValueStoreTests : IDisposable
{
    private readonly TempFolder disk = new();

    public void Dispose()
    {
        ProcessState.ClearAll();
        disk.Dispose();
    }

    [Fact]
    public void AWriteIsOnDiskOneSecondLater()
    {
        var longText = new string('é', 300_000);
        KeyValueStore.Open(disk["live"]);
        KeyValueStore.SetText("gone", "x");
        // Puts "gone" on disk first, so its absence at the end proves that the deletion was
        // written too.
        KeyValueStore.Flush();
        // Line break, zero character, quotes and SQL must come back as plain content.
        KeyValueStore.SetText("text", "line\nbreak \0 and '\"; DROP TABLE entries");
        KeyValueStore.SetInt("number", int.MinValue);
        // 300,000 times "é" is 600,000 bytes in UTF-8, used as key and as value.
        KeyValueStore.SetText(longText, longText);
        KeyValueStore.Delete("gone");
        // A second is the promise; a busy machine gets more.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            // Spaces the polls out, as each one copies the whole live folder. No Flush is called,
            // so the store has to write by itself.
            Thread.Sleep(500);
            return Kill().ContainsKey("text");
        }, Patience.Time));
        // Reads from the copy, so values that only the live store's memory holds can't satisfy the
        // asserts.
        KeyValueStore.Open(disk["killed"]);

        Assert.Equal("line\nbreak \0 and '\"; DROP TABLE entries", KeyValueStore.GetText("text"));
        Assert.Equal(int.MinValue, KeyValueStore.GetInt("number"));
        Assert.Equal(longText, KeyValueStore.GetText(longText));
        Assert.False(KeyValueStore.Has("gone"));
        Assert.Equal(7, KeyValueStore.GetInt("gone", 7));
    }

    /// <summary>What a killed process leaves behind is what the disk holds now.</summary>
    private Dictionary<string, object> Kill()
    {
        // An earlier poll may have left its copy, whose files must not mix with the new ones.
        if (Directory.Exists(disk["killed"]))
            Directory.Delete(disk["killed"], recursive: true);
        Directory.CreateDirectory(disk["killed"]);
        // Takes all the files, since a journal beside the store is part of its state.
        foreach (var file in Directory.GetFiles(disk["live"]))
            File.Copy(file, Path.Combine(disk["killed"], Path.GetFileName(file)));
        var left = new Dictionary<string, object>();
        // Open fills the dictionary; closing at once frees the copy for the next poll and for the
        // test's own Open.
        StoreFile.Open(disk["killed"], left).Dispose();
        return left;
    }

    [Fact]
    public void ProtectedValuesAreReadableOnlyWithTheInstallationsKeys()
    {
        KeyValueStore.Open(disk["a"]);
        KeyValueStore.SetProtected("session", "top secret");
        KeyValueStore.SetText("older", "written in clear");
        KeyValueStore.Open(disk["a"]);
        Assert.Equal("top secret", KeyValueStore.GetProtected("session"));
        // A value stored in clear is returned as it is, so a key can change over to protection
        // without losing its old value.
        Assert.Equal("written in clear", KeyValueStore.GetProtected("older"));
        Assert.Equal("none", KeyValueStore.GetProtected("absent", "none"));

        // Moves the store away from "a" before its files are read, and gives "other" keys of its
        // own.
        KeyValueStore.Open(disk["other"]);
        foreach (var file in Directory.GetFiles(disk["a"]))
            Assert.Equal(-1, File.ReadAllBytes(file).AsSpan().IndexOf(Encoding.UTF8.GetBytes("top secret")));
        // Removes the owner's three bits; whatever is left would be access for the group or for
        // others. Windows has no such modes.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.None, File.GetUnixFileMode(disk["a/keys"]) & ~(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute));

        // Only the store is carried over, not the keys, so the session can't be read and the empty
        // default comes back.
        File.Copy(disk["a/store.db"], disk["other/store.db"], overwrite: true);
        KeyValueStore.Open(disk["other"]);
        Assert.Equal("", KeyValueStore.GetProtected("session"));
    }

    [Fact]
    public void AKeyFileThatIsOnlyLockedStaysAndSoDoesWhatItClosed()
    {
        KeyValueStore.Open(disk.Path);
        KeyValueStore.SetProtected("session", "first");
        // Holds the only key file without sharing, so the store can't read it while open. It must
        // still work for the moment, but may replace neither the key file nor the value already
        // saved with it.
        using (File.Open(Directory.GetFiles(disk["keys"]).Single(), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            KeyValueStore.Open(disk.Path);
            KeyValueStore.SetProtected("session", "passing");
            Assert.Equal("passing", KeyValueStore.GetProtected("session"));
        }
        KeyValueStore.Open(disk.Path);
        // "first" shows that the old key survived and that "passing" didn't overwrite the saved
        // value.
        Assert.Equal("first", KeyValueStore.GetProtected("session"));
    }

    [Fact]
    public void EitherCopyOfADeviceIdRestoresTheOther()
    {
        KeyValueStore.Open(disk.Path);
        KeyValueStore.SetText("id", "from an older version");
        // The first round deletes nothing, as no such file exists, and lets the id spread from the
        // store to device-ids.json. Each later round removes one copy, which must come back from
        // the other. The second "store.db" proves that the third round really rebuilt
        // device-ids.json.
        foreach (var lost in new[] { "nothing", "store.db", "device-ids.json", "store.db" })
        {
            // Forgets the values in memory, so that only the remaining file can supply the id.
            ProcessState.ClearAll();
            File.Delete(disk[lost]);
            KeyValueStore.Open(disk.Path);
            Assert.Equal("from an older version", KeyValueStore.GetDeviceId("id", () => "new"));
        }
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(disk["device-ids.json"]));
    }

    [Fact]
    public void AFlushTellsWhetherTheValuesAreSafe()
    {
        KeyValueStore.Open(disk["good"]);
        KeyValueStore.SetInt("n", 1);
        Assert.True(KeyValueStore.Flush());

        // In the way of the journal that every write needs.
        Directory.CreateDirectory(disk["good/store.db-journal"]);
        KeyValueStore.SetInt("n", 2);
        Assert.False(KeyValueStore.Flush());
        // With the obstacle gone the same store must recover without being opened again.
        Directory.Delete(disk["good/store.db-journal"]);
        Assert.True(KeyValueStore.Flush());

        // This path is a file, so no folder can be opened there, and Flush must report failure
        // even though nothing was set.
        KeyValueStore.Open(disk["good/store.db"]);
        Assert.False(KeyValueStore.Flush());
    }

    [Fact]
    public void ADamagedStoreIsKeptAsideAndANewOneBegun()
    {
        File.WriteAllText(disk["store.db"], "not a store");
        using var log = new LogCapture();
        KeyValueStore.Open(disk.Path);
        KeyValueStore.SetInt("n", 1);
        // The second Open shows that the new store was saved and isn't itself taken for damaged,
        // which would add a log line and another file.
        KeyValueStore.Open(disk.Path);

        Assert.Equal(1, KeyValueStore.GetInt("n"));
        Assert.Equal("not a store", File.ReadAllText(Assert.Single(Directory.GetFiles(disk.Path, "damaged-*"))));
        Assert.Single(log.Texts());
    }
}
