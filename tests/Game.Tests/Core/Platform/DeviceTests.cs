/*
 * Sorts made-up devices into performance tiers, render qualities and drawing resolutions. Each
 * test puts its own facts into Device.Facts before it asks, so the results do not depend on the
 * machine that runs them.
 */
using Framework;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core.Platform;

public class DeviceTests : CoreTest
{
    /// <summary>
    /// The rows stand on both sides of the limits. At 4096 MB, 1843 MHz is Low and 1844 is Medium,
    /// while 4097 MB is Medium even at 1000 MHz. Six cores instead of eight turn High into Medium.
    /// </summary>
    [Theory]
    [InlineData(8192, 2600, 8, "High")]
    [InlineData(8192, 2600, 6, "Medium")]
    [InlineData(7601, 2416, 8, "Medium")]
    [InlineData(4096, 1843, 8, "Low")]
    [InlineData(4096, 1844, 8, "Medium")]
    [InlineData(4097, 1000, 8, "Medium")]
    public void SortIntoTiers(int memory, int frequency, int cores, string tier)
    {
        Device.Facts = new DeviceFacts { MemoryMegabytes = memory, ProcessorMegahertz = frequency, ProcessorCount = cores };
        Assert.Equal(tier, PhoneUtil.Instance.GetPhoneLevel().ToString());
    }

    /// <summary>
    /// A width of 1080 is drawn at 750, and the height follows in proportion: 2340 * 750 / 1080 =
    /// 1625. A screen 480 wide keeps its size.
    /// </summary>
    [Theory]
    [InlineData(2048, null, 1080, 2340, enGameRenderQuality.eMedium, 750, 1625)]
    [InlineData(2049, 7, 1080, 2340, enGameRenderQuality.eLow, 750, 1625)]
    [InlineData(1024, null, 480, 720, enGameRenderQuality.eLow, 480, 720)]
    public void ChooseQualityAndResolution(int memory, int? stored, int width, int height, enGameRenderQuality quality, int drawnWidth, int drawnHeight)
    {
        Device.Facts = new DeviceFacts { MemoryMegabytes = memory };
        Screen.SetUp(width, height);
        // Has to be stored before Init, which makes the choice. Without a stored value the memory
        // decides.
        if (stored != null)
            KeyValueStore.SetInt(GameSettings.str_renderQuality, stored.Value);
        GameSettings.Init();
        Assert.Equal((quality, drawnWidth, drawnHeight), (GameSettings.RenderQuality, Screen.RequestedWidth, Screen.RequestedHeight));
    }

    /// <summary>
    /// Memory is the same in all rows, so the chip's name alone makes the difference: "SGX 544MP2"
    /// is Medium, "SGX 544" without the suffix Low.
    /// </summary>
    [Theory]
    [InlineData("Adreno (TM) 405", enGameRenderQuality.eMedium)]
    [InlineData("Mali-T628 MP6", enGameRenderQuality.eHigh)]
    [InlineData("Mali-450MP4", enGameRenderQuality.eMedium)]
    [InlineData("PowerVR SGX 544MP2", enGameRenderQuality.eMedium)]
    [InlineData("PowerVR SGX 544", enGameRenderQuality.eLow)]
    [InlineData("PowerVR GE8320", enGameRenderQuality.eHigh)]
    [InlineData("NVIDIA Tegra 2", enGameRenderQuality.eLow)]
    [InlineData("Vivante GC1000", enGameRenderQuality.eLow)]
    public void AreKnownByTheirGraphicsChip(string chip, enGameRenderQuality quality)
    {
        Device.Facts = new DeviceFacts { MemoryMegabytes = 4096, GraphicsDevice = chip };
        Assert.Equal(quality, DetectRenderQuality.check_Android());
    }
}
