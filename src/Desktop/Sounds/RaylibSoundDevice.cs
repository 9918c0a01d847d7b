using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Hushery.Engine;
using Raylib_cs;
using static SDL.SDL3;

namespace Hushery.Desktop;

/// <summary>Plays sounds on the machine's sound device. <see cref="Update"/> must run in every frame.</summary>
internal sealed unsafe partial class RaylibSoundDevice : ISoundDevice, IDisposable
{
    // Larger clips would take too much time and memory to decode at once. Bytes count: a file may last longer than it tells.
    private const int LargestEffect = 64 << 10;

    private readonly List<Voice> voices = [];

    private RaylibSoundDevice() { }

    /// <summary>Null and one log line when the machine has no sound device.</summary>
    public static RaylibSoundDevice? Open()
    {
        // The drawing library asks Linux's sound server for so short a buffer that music crackles under load. Only this overrules it.
        SDL_setenv_unsafe("PULSE_LATENCY_MSEC"u8, "60"u8, 0);
        SilenceSystemLibrary();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (Raylib.IsAudioDeviceReady())
        {
            // Enough for the longest frame that is to be expected.
            Raylib.SetAudioStreamBufferSizeDefault(16384);
            return new RaylibSoundDevice();
        }
        Log.Warning("There is no sound device: the program stays silent.");
        return null;
    }

    public ISoundVoice Play(SoundClip clip, float volume, bool loop)
    {
        Voice voice = loop || clip.Data.Length > LargestEffect ? new StreamVoice(clip) : new EffectVoice(clip);
        voice.Volume = volume;
        voice.Loop = loop;
        voice.Start();
        if (!voice.IsValid)
            Log.Error($"The sound '{clip.Name}' can't be played: its data is damaged.");
        voices.Add(voice);
        return voice;
    }

    public void Release(object handle)
    {
        foreach (var voice in voices)
        {
            if (voice.Uses(handle))
                voice.Stop();
        }
        ((EffectData)handle).Free();
    }

    public void Update()
    {
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (!voices[i].Update())
                voices.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var voice in voices)
            voice.Stop();
        // It waits for the system's sound server, and for ever once that has ended.
        Task.Run(Raylib.CloseAudioDevice).Wait(TimeSpan.FromSeconds(1));
    }

    // Without a device it writes dozens of lines to the console, where one says all.
    private static void SilenceSystemLibrary()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetErrorHandler(&Ignore);
        }
        catch (DllNotFoundException) { }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Ignore(byte* file, int line, byte* function, int error, byte* format) { }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler);
}
