using System.Diagnostics;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Hushery.Desktop.Tests;

/// <summary>The client itself, started as its users start it. Its window is half as large as usual: a busy machine draws that in time.</summary>
internal sealed class ClientWindow : ProgramWindow
{
    private readonly string data;

    /// <param name="home">A folder that takes all that the client leaves on the disk.</param>
    public ClientWindow(string home)
        : base(400, 700, display => Start(display, home))
    {
        data = Path.Combine(home, "Hushery");
        Resize(375, 667);
    }

    public string Log => File.ReadAllText(Path.Combine(data, "log.txt"));

    /// <summary>The reader's line of the first book, as the game server knows it.</summary>
    public int Line => Ask("SELECT place FROM progress WHERE book = 1");

    /// <summary>The option of the only choice that was made.</summary>
    public int OptionTaken => Ask("SELECT option FROM choices_taken WHERE book = 1");

    private static Process Start(string display, string home)
    {
        var settings = Path.Combine(Directory.CreateDirectory(Path.Combine(home, "Hushery")).FullName, "settings.json");
        // Any free port: others may run the client, too.
        File.WriteAllText(settings, """{"local":{"port":0}}""");
        var start = new ProcessStartInfo("dotnet", [typeof(ClientProgram).Assembly.Location])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        (start.Environment["DISPLAY"], start.Environment["XDG_DATA_HOME"], start.Environment["TMPDIR"]) = (display, home, home);
        return Process.Start(start)!;
    }

    private int Ask(string question)
    {
        using var store = new SqliteConnection($"Data Source={Path.Combine(data, "services", "services.db")};Mode=ReadOnly;Pooling=False");
        return store.QuerySingleOrDefault<int>(question);
    }
}
