using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Velmora.Engine;

/// <summary>The machine's loudspeakers.</summary>
public sealed unsafe class SoundDevice : IAudioOutput
{
    static AudioFill? fill;
    AudioStream stream;

    public bool Begin(AudioFill fill)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;
        SoundDevice.fill = fill;
        stream = Raylib.LoadAudioStream(Voices.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Ask);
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

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ask(void* stereo, uint frames) => fill?.Invoke(new(stereo, (int)frames * 2));
}
