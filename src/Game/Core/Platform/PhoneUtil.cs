using Hushery.Engine;

/// <summary>Sorts the device into one of three tiers.</summary>
public class PhoneUtil
{
    private static PhoneUtil? instance;

    public enum EnumPhoneLevel
    {
        High,
        Medium,
        Low,
    }

    public static PhoneUtil Instance => instance ??= new PhoneUtil();

    public EnumPhoneLevel GetPhoneLevel()
    {
        var facts = Device.Facts;
        int memory = facts.MemoryMegabytes, cores = facts.ProcessorCount, frequency = facts.ProcessorMegahertz;
        Log.Info("内存大小  内存大小  内存大小:" + memory);
        Log.Info("CPU处理核数  CPU处理核数  CPU处理核数:" + cores);
        Log.Info("处理器的频率  处理器的频率  处理器的频率:" + frequency);

        if (memory >= 7601 && frequency > 2416)
            return cores > 7 ? EnumPhoneLevel.High : EnumPhoneLevel.Medium;
        return memory <= 4096 && frequency < 1844 ? EnumPhoneLevel.Low : EnumPhoneLevel.Medium;
    }
}
