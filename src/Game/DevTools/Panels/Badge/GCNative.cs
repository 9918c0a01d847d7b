/// <summary>Managed memory as the collector found it in its last collection; nothing before the first.</summary>
public sealed class GCNative : IGCTools
{
    public long used_size
    {
        get
        {
            var last = GC.GetGCMemoryInfo();
            return IGCTools.WholeMiB(last.HeapSizeBytes - last.FragmentedBytes);
        }
    }

    public long heap_size => IGCTools.WholeMiB(GC.GetGCMemoryInfo().HeapSizeBytes);
}
