using Hushery.Engine;

namespace Framework;

public static partial class GameSettings
{
    public const string GameSettingEnableHDMode = "GameSettingEnableHDMode_New2";
    public const int maxScreenWidth = 750;
    public const int maxScreenHeight = 1334;

    /// <summary>The screen's shorter and longer side, taken once.</summary>
    public static int DefaultScreenWidth, DefaultScreenHeight;

    public static bool _EnableHDMode;

    /// <summary>Takes effect when the settings are saved.</summary>
    public static bool EnableHDMode
    {
        get => _EnableHDMode;
        set => _EnableHDMode = value;
    }

    public static void InitResolution()
    {
        if (DefaultScreenWidth != 0 && DefaultScreenHeight != 0)
            return;

        DefaultScreenWidth = Math.Min(Screen.Width, Screen.Height);
        DefaultScreenHeight = Math.Max(Screen.Width, Screen.Height);
    }

    public static bool SupportHDMode() => ShouldReduceResolution();

    public static bool ShouldReduceResolution() => DefaultScreenHeight > 749 || DefaultScreenWidth > 1333;

    /// <summary>Without a stored choice only small screens are drawn at their own size.</summary>
    public static void RefreshResolution()
    {
        InitResolution();
        _EnableHDMode = KeyValueStore.Has(GameSettingEnableHDMode) ? StoredHDMode : !ShouldReduceResolution();
        SetHDMode(_EnableHDMode);
    }

    /// <summary>Asks for the screen's own size, or for the reference width at the same aspect.</summary>
    public static void SetHDMode(bool enable)
    {
        InitResolution();
        var width = enable ? DefaultScreenWidth : maxScreenWidth;
        var height = enable ? DefaultScreenHeight : DefaultScreenHeight * maxScreenWidth / DefaultScreenWidth;
        if (Screen.RequestedWidth == width && Screen.RequestedHeight == height)
            return;

        Screen.RequestResolution(width, height, true);
    }

    private static bool StoredHDMode => KeyValueStore.GetInt(GameSettingEnableHDMode) > 0;

    private static void SaveHDMode()
    {
        if (_EnableHDMode != StoredHDMode)
            SetHDMode(_EnableHDMode);
        KeyValueStore.SetInt(GameSettingEnableHDMode, _EnableHDMode ? 1 : 0);
    }
}
