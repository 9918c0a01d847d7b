/// <summary>How bundles are opened.</summary>
public static class AbUtility
{
    /// <summary>0 and 1 open files, 2 takes the device's cache by address and checksum.</summary>
    public static int loadType = 2;
}
