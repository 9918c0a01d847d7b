using Hushery.Engine;

namespace Hushery.Desktop;

internal static class SoundFiles
{
    /// <summary>The sound library tells formats apart by file extension.</summary>
    public static string Extension(SoundFormat format) => format switch
    {
        SoundFormat.Wav => ".wav",
        SoundFormat.Ogg => ".ogg",
        _ => ".mp3",
    };
}
