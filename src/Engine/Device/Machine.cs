using System.Globalization;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Hushery.Engine;

/// <summary>Reads the facts of the machine the program runs on.</summary>
internal static class Machine
{
    // Some systems don't tell. A low figure would choose the poorest pictures.
    private const int UsualMegahertz = 3000;

    public static DeviceFacts Read() => new()
    {
        MemoryMegabytes = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        ProcessorCount = Environment.ProcessorCount,
        ProcessorMegahertz = Megahertz(),
        Model = Board("product_name") ?? Environment.MachineName,
        Brand = Board("product_family") ?? "",
        Manufacturer = Board("sys_vendor") ?? "",
        Country = Locale.Current.Country,
        OwnAddress = OwnAddress(),
    };

    private static int Megahertz()
    {
        if (FirstLine("/sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq") is { } text && int.TryParse(text, out var kilohertz))
            return kilohertz / 1000;
        if (!File.Exists("/proc/cpuinfo"))
            return UsualMegahertz;
        var line = File.ReadLines("/proc/cpuinfo").FirstOrDefault(l => l.StartsWith("cpu MHz", StringComparison.Ordinal));
        return float.TryParse(line?[(line.IndexOf(':') + 1)..], CultureInfo.InvariantCulture, out var megahertz) ? (int)megahertz : UsualMegahertz;
    }

    private static string? Board(string fact) => FirstLine("/sys/class/dmi/id/" + fact);

    private static string? FirstLine(string path)
    {
        try
        {
            return File.Exists(path) ? File.ReadLines(path).FirstOrDefault()?.Trim() : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static string OwnAddress()
    {
        try
        {
            return NetworkInterface.GetAllNetworkInterfaces()
                .Where(n => n.OperationalStatus == OperationalStatus.Up && n.NetworkInterfaceType != NetworkInterfaceType.Loopback)
                .Select(n => n.GetIPProperties())
                // Bridges of virtual machines have an address but lead nowhere.
                .OrderByDescending(p => p.GatewayAddresses.Count > 0)
                .SelectMany(p => p.UnicastAddresses)
                .FirstOrDefault(a => a.Address.AddressFamily == AddressFamily.InterNetwork)?.Address.ToString() ?? "";
        }
        catch (NetworkInformationException e)
        {
            Log.Warning($"The network interfaces can't be read: {e.Message}");
            return "";
        }
    }
}
