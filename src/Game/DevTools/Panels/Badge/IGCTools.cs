/// <summary>A source of figures about managed memory, in whole MiB.</summary>
public interface IGCTools
{
    long used_size { get; }
    long heap_size { get; }

    static long WholeMiB(long bytes) => bytes / (1024 * 1024);
}
