/*
 * Tests how the settings of the program and of the user are laid over each other, and what is
 * logged when they are faulty. Load reads settings.json from both folders into static state,
 * Section then turns one part of it into a record, and Dispose clears that state. The log is
 * captured before Load, so lines from either step count. The private records supply the defaults
 * that show where a value came from.
 */
namespace Hushery.Engine.Tests;

public sealed class SettingsFileTests : IDisposable
{
    private readonly TempFolder program = new(), user = new();

    public void Dispose()
    {
        ProcessState.ClearAll();
        program.Dispose();
        user.Dispose();
    }

    [Fact]
    public void TheUsersFileLiesOverTheProgramsAndDefaultsFillTheRest()
    {
        // The comment and the trailing comma are deliberate: both must be accepted.
        Files.WriteText(program["settings.json"], """{ "server": { "url": "http://a", "tries": 5, /* later */ "hosts": ["x", "y"], "inner": { "a": 1, "b": 2 } }, }""");
        Files.WriteText(user["settings.json"], """{ "server": { "url": "http://b", "hosts": ["z"], "inner": { "b": 3 } } }""");
        SettingsFile.Load(program.Path, user.Path);

        var server = SettingsFile.Section<Server>("server");
        // The address comes from the user, 5 from the program and 30 from the record. A list is
        // replaced as a whole, so only "z" is left.
        Assert.Equal(("http://b", 5, 30, "z"), (server.Url, server.Tries, server.Timeout, Assert.Single(server.Hosts)));
        // Objects are merged member by member: A stays 1 from the program while B becomes 3 from
        // the user.
        Assert.Equal(new Inner { A = 1, B = 3 }, server.Inner);
        // A section that no file has still gives a record, filled with its defaults.
        Assert.Equal(30, SettingsFile.Section<Server>("absent").Timeout);
    }

    [Fact]
    public void NullIsNoValue()
    {
        using var log = new LogCapture();
        Files.WriteText(program["settings.json"], """{ "server": { "url": "http://a", "tries": null, "inner": { "a": 1, "b": null } }, "other": null }""");
        Files.WriteText(user["settings.json"], """{ "server": { "url": null, "hosts": [null, "x"], "inner": null } }""");
        SettingsFile.Load(program.Path, user.Path);

        var server = SettingsFile.Section<Server>("server");
        // A null in the user's file hides nothing, so the address and A = 1 come through from the
        // program. The null for tries leaves the default 3, and the null in the list is dropped.
        Assert.Equal(("http://a", 3, "x", new Inner { A = 1 }), (server.Url, server.Tries, Assert.Single(server.Hosts), server.Inner));
        Assert.Equal("", SettingsFile.Section<Server>("other").Url);
        Assert.Empty(log.Texts());
    }

    /// <summary>
    /// The first text breaks off, the second has the same name twice. Either way the whole user
    /// file is dropped: the result is the program's 5, neither 6 nor 7.
    /// </summary>
    [Theory]
    [InlineData("""{ "server": """)]
    [InlineData("""{ "server": { "tries": 6, "tries": 7 } }""")]
    public void ADamagedFileIsLeftOutWithOneLine(string damaged)
    {
        using var log = new LogCapture();
        Files.WriteText(program["settings.json"], """{ "server": { "tries": 5 } }""");
        Files.WriteText(user["settings.json"], damaged);
        SettingsFile.Load(program.Path, user.Path);
        Assert.Equal(5, SettingsFile.Section<Server>("server").Tries);
        // The one line must name the folder, so that the user can tell which of the two files is
        // meant.
        Assert.Contains(user.Path, Assert.Single(log.Texts()));
    }

    [Fact]
    public void AMisspelledNameIsToldAndTheRestServes()
    {
        using var log = new LogCapture();
        Files.WriteText(user["settings.json"], """{ "server": { "trise": 5, "timeout": 7 } }""");
        // The program's folder has no settings.json here, and the single log line below shows that
        // this isn't reported.
        SettingsFile.Load(program.Path, user.Path);
        Assert.Equal(7, SettingsFile.Section<Server>("server").Timeout);
        Assert.Contains("'server.trise'", Assert.Single(log.Texts()));
    }

    [Theory]
    [InlineData("""{ "tries": "many", "timeout": 7 }""", "tries")]
    [InlineData("""{ "hosts": [5], "timeout": 7 }""", "hosts")]
    [InlineData("""{ "inner": { "a": [] }, "timeout": 7 }""", "inner")]
    public void AValueOfTheWrongKindCostsOnlyItself(string section, string member)
    {
        using var log = new LogCapture();
        Files.WriteText(user["settings.json"], $"{{ \"server\": {section} }}");
        SettingsFile.Load(program.Path, user.Path);
        // "many" isn't a number, so tries falls back to 3; the other two cases don't set it.
        Assert.Equal(new Server().Tries, SettingsFile.Section<Server>("server").Tries);
        Assert.Equal(7, SettingsFile.Section<Server>("server").Timeout);
        // The section is read twice above, so this checks what the lines name, not how many there
        // are.
        Assert.All(log.Texts(), line => Assert.Contains($"'server.{member}'", line));
    }

    [Fact]
    public void ASectionOfTheWrongKindIsTold()
    {
        using var log = new LogCapture();
        Files.WriteText(user["settings.json"], """{ "server": "http://a" }""");
        SettingsFile.Load(program.Path, user.Path);
        // A text stands where an object is due, so the section counts as empty and its defaults
        // apply.
        Assert.Equal(30, SettingsFile.Section<Server>("server").Timeout);
        Assert.Contains("'server'", Assert.Single(log.Texts()));
    }

    /// <summary>
    /// The defaults 3 and 30 differ from the numbers in the test files, so a result tells its
    /// source. The array is compared by reference in record equality, so the tests compare members
    /// instead of whole objects.
    /// </summary>
    private sealed record Server
    {
        public string Url { get; init; } = "";
        public int Tries { get; init; } = 3;
        public int Timeout { get; init; } = 30;
        public string[] Hosts { get; init; } = [];
        public Inner Inner { get; init; } = new();
    }

    /// <summary>
    /// Holds only numbers, so two of these can be compared as a whole.
    /// </summary>
    private sealed record Inner
    {
        public int A { get; init; }
        public int B { get; init; }
    }
}
