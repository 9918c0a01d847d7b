using Hushery.Engine;

namespace Framework;

public enum enGameRenderQuality
{
    eHigh,
    eMedium,
    eLow,
}

/// <summary>Frame rate and picture quality, from the device's memory or the player's stored choice.</summary>
[ScriptVisible]
public static partial class GameSettings
{
    public const string str_renderQuality = "gameSettings_RenderQuality";
    public const string str_particleQuality = "gameSettings_ParticleQuality";

    public static int c_renderFPS = 60;
    public static int c_NormalFPS = 60;
    public static int c_HighPerfomanceFPS = 60;

    public static enGameRenderQuality RenderQuality;
    public static enGameRenderQuality ParticleQuality;
    public static enGameRenderQuality DeviceLevel = enGameRenderQuality.eLow;
    public static enGameRenderQuality MaxShadowQuality;
    public static bool m_dynamicParticleLOD = true;

    static GameSettings() => ProcessState.Register(Clear);

    public static bool IsHighQuality => RenderQuality == enGameRenderQuality.eHigh;
    public static bool DynamicParticleLOD => m_dynamicParticleLOD;
    public static bool AllowRadialBlur => DeviceLevel != enGameRenderQuality.eLow;

    public static int ModelLOD
    {
        get => (int)RenderQuality;
        set => RenderQuality = Level(value);
    }

    public static int ParticleLOD
    {
        get => (int)ParticleQuality;
        set => ParticleQuality = Level(value);
    }

    /// <summary>Never better than the models.</summary>
    public static int ShadowQuality
    {
        get => Math.Max((int)MaxShadowQuality, ModelLOD);
        set => MaxShadowQuality = (enGameRenderQuality)value;
    }

    public static void Init()
    {
        DeviceLevel = Device.Facts.MemoryMegabytes switch
        {
            <= 1024 => enGameRenderQuality.eLow,
            <= 2048 => enGameRenderQuality.eMedium,
            _ => enGameRenderQuality.eHigh,
        };
        RenderQuality = Level(KeyValueStore.GetInt(str_renderQuality, (int)DeviceLevel));
        ParticleQuality = Level(KeyValueStore.GetInt(str_particleQuality, (int)RenderQuality));

        var low = RenderQuality == enGameRenderQuality.eLow;
        Device.Screen.BonesPerVertex = low ? 1 : 2;
        Device.Screen.QualityPreset = low ? 0 : 5;
        Device.Screen.VerticalSync = false;
        RefreshResolution();
    }

    public static void Save()
    {
        KeyValueStore.SetInt(str_renderQuality, (int)RenderQuality);
        KeyValueStore.SetInt(str_particleQuality, (int)ParticleQuality);
        SaveHDMode();
        KeyValueStore.Flush();
    }

    public static bool supportOutline() =>
        Math.Max(Screen.Width, Screen.Height) >= 960 && Math.Min(Screen.Width, Screen.Height) >= 540 && DeviceLevel != enGameRenderQuality.eLow;

    private static enGameRenderQuality Level(int value) => (enGameRenderQuality)Math.Clamp(value, 0, 2);

    private static void Clear()
    {
        (RenderQuality, ParticleQuality, MaxShadowQuality) = (default, default, default);
        DeviceLevel = enGameRenderQuality.eLow;
        m_dynamicParticleLOD = true;
        _EnableHDMode = false;
        DefaultScreenWidth = DefaultScreenHeight = 0;
    }
}
