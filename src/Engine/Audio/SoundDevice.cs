/*
 * Plays one stereo stream whose samples come from the delegate given to Begin. The audio library
 * calls Ask for each new block, and Ask passes the library's buffer on through a static field,
 * since an unmanaged callback has no instance. That field is shared, so one device can play at a
 * time.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>The machine's loudspeakers.</summary>
public sealed unsafe class SoundDevice : IAudioOutput
{
    /// <summary>The gain that the sound library gives to a centred stream by itself.</summary>
    const float MiddleLoss = 0.6875f;

    static AudioFill? fill;
    AudioStream stream;

    public bool Begin(AudioFill fill)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        SilenceComplaints();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;
        // Set before the stream starts, so that the first call of Ask already finds it.
        SoundDevice.fill = fill;
        stream = Raylib.LoadAudioStream(Voices.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Ask);
        // About 1.45, which cancels the library's 0.6875: a sample of 0.5 comes out as 0.5 again.
        Raylib.SetAudioStreamVolume(stream, 1 / MiddleLoss);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    public void End()
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        fill = null;
    }

    /// <summary>Mutes ALSA's long error output about devices that the machine does not have.</summary>
    static void SilenceComplaints()
    {
        if (OperatingSystem.IsLinux()
            && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var set))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly]
    static void Ignore() { }

    /// <summary>
    /// A frame is a left and a right sample, so 512 frames give a span of 1024 values.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ask(void* stereo, uint frames) => fill?.Invoke(new(stereo, (int)frames * 2));
}
