/*
 * Checks what the engine learns from the machine it runs on: the language and country in a locale
 * name, which addresses it agrees to open, and plausible hardware and memory figures.
 */
namespace Hushery.Engine.Tests;

public sealed class DeviceTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Theory]
    [InlineData("en_US.UTF-8", SystemLanguage.English, 10, "US")]
    [InlineData("id_ID", SystemLanguage.Indonesian, 20, "ID")]
    [InlineData("zh_CN.UTF-8", SystemLanguage.ChineseSimplified, 40, "CN")]
    [InlineData("zh_TW", SystemLanguage.ChineseTraditional, 41, "TW")]
    [InlineData("sr_RS@latin", SystemLanguage.SerboCroatian, 31, "RS")]
    [InlineData("eo", SystemLanguage.Unknown, 42, "")]
    [InlineData("C.UTF-8", SystemLanguage.English, 10, "")]
    [InlineData(null, SystemLanguage.English, 10, "")]
    public void TheLanguageComesFromTheLocale(string? locale, SystemLanguage language, int number, string country)
    {
        // The encoding after the dot and the variant after the @ are dropped. A missing locale and
        // plain C both mean English without a country, while a language that isn't known gives
        // Unknown.
        Assert.Equal(new Locale(language, country), Locale.Parse(locale));
        // Pins the enum's integer values, so reordering its members fails here.
        Assert.Equal(number, (int)language);
    }

    [Theory]
    [InlineData("https://example.com/a?b=1", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("market://details?id=1", false)]
    public void OnlyWebAddressesAreOpened(string address, bool opened)
    {
        var actions = new SilentDeviceActions();
        // The substitute records addresses in Opened, which stays empty for a refused one.
        Device.Actions = actions;
        Device.OpenAddress(address);
        Assert.Equal(opened ? [new Uri(address)] : [], actions.Opened);
    }

    [Fact]
    public void TheMachineIsRecognisedWithoutSettings()
    {
        var facts = Device.Facts;
        Assert.True(facts is { MemoryMegabytes: > 100, ProcessorCount: > 0, ProcessorMegahertz: > 100, Model: not "" }, facts.ToString());
        var memory = Device.Memory;
        Assert.InRange(memory.NativeUsed, memory.ManagedUsed, memory.NativeReserved);
    }
}
