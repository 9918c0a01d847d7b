internal static class Patience
{
    /// <summary>How long a test waits for other threads and processes. Only a fault takes so long, also on a small or busy machine.</summary>
    public static readonly TimeSpan Time = TimeSpan.FromMinutes(2);
}
