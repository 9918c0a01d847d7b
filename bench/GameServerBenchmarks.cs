/*
 * Measures two calls to a local game server over real HTTP: saving a reading step, and reading a
 * far page of live comments. Start serves a tiny chapter, logs in as a tourist, buys the chapter
 * and fills the comment table directly through SQLite. Both benchmarks go through Call, which
 * returns the data member of the reply.
 */
using BenchmarkDotNet.Attributes;
using Hushery.LocalServices;
using Hushery.LocalServices.Tests;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Hushery.Bench;

/// <summary>What a call of the local game server takes over loopback, with its store on disk.</summary>
public class GameServerBenchmarks
{
    private readonly HttpClient http = new(new SocketsHttpHandler { UseProxy = false });
    private SmallLibrary library = null!;
    private LocalServer server = null!;
    private int steps;

    [GlobalSetup]
    public void Start()
    {
        library = new SmallLibrary();
        // Two lines that lead to each other, so that every step is a new one.
        library.ServeChapter(1, """[{"dialogid":1,"next":2}, {"dialogid":2,"next":1}]""");
        server = LocalServer.Start(new() { DataFolder = library.Folder, ServedFolder = library.ServedFolder, ServerFolder = library.ServerFolder });
        http.BaseAddress = new Uri(server.Address);
        // Placeholders that let the login be sent before there is a token.
        foreach (var name in new[] { "phoneimei", "token", "lang", "version", "access-token", "system-type", "trelvanid" })
            http.DefaultRequestHeaders.Add(name, "-");
        var token = (string?)Call(HttpMethod.Post, "api_touristLogin?phoneimei=bench")["token"];
        // Add would append a second value to the header, so the placeholder has to go first.
        http.DefaultRequestHeaders.Remove("token");
        http.DefaultRequestHeaders.Add("token", token);
        Call(HttpMethod.Post, "api_buyChapter?bookid=7&chapterid=1");

        // Without pooling, disposing the connection really closes the database file, which the
        // server uses as well.
        using var database = new SqliteConnection($"Data Source={library.Folder}/services.db;Pooling=False");
        database.Open();
        // The recursive query counts from 1 to 100,000, and one statement inserts a comment for
        // each number.
        using var fill = new SqliteCommand(
            """
            WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers LIMIT 100000)
            INSERT INTO live_comments (book, line, name, face, text, time) SELECT 7, 1, 'Reader', 1, 'Comment ' || n, n FROM numbers
            """,
            database);
        fill.ExecuteNonQuery();
    }

    [GlobalCleanup]
    public void Stop()
    {
        // The library goes last, since the server works in its folders until it stops.
        http.Dispose();
        server.Stop();
        library.Dispose();
    }

    [Benchmark]
    public JToken SaveStep() => Call(HttpMethod.Post, $"api_saveStep?bookid=7&chapterid=1&dialogid={1 + steps++ % 2}&option=0");

    [Benchmark]
    public JToken LastPageOf100000LiveComments() => Call(HttpMethod.Get, "api_getBookBarrageList?book_id=7&dialog_id=1&page=5000");

    private JToken Call(HttpMethod method, string target)
    {
        using var reply = http.Send(new HttpRequestMessage(method, target));
        using var text = new StreamReader(reply.Content.ReadAsStream());
        // Only a reply without a data member throws; a JSON null is still returned as a token.
        return JObject.Parse(text.ReadToEnd())["data"] ?? throw new InvalidOperationException($"{target} was refused.");
    }
}
