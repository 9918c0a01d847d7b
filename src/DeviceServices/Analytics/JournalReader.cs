namespace Hushery.DeviceServices;

/// <summary>The journal as the developer tools' script shows it.</summary>
public static class JournalReader
{
    /// <summary>Newest first. None with real servers.</summary>
    public static Entry[] Newest(int count) => Array.ConvertAll(AnalyticsJournal.Current?.Newest(count) ?? [], line =>
        new Entry($"{line.Time.ToLocalTime():MMM d, HH:mm:ss}", line.Client, line.Name, string.Join('\n', line.Values.Select(value => $"{value.Key}: {value.Value}"))));

    /// <param name="Values">A line for each.</param>
    public sealed record Entry(string Time, string Client, string Name, string Values);
}
