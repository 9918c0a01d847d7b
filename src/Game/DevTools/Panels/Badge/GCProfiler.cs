using Hushery.Engine;

/// <summary>Managed memory as the runtime reports it at this moment.</summary>
public sealed class GCProfiler : IGCTools
{
    public long used_size => IGCTools.WholeMiB(Device.Memory.ManagedUsed);
    public long heap_size => IGCTools.WholeMiB(Device.Memory.ManagedReserved);
}
