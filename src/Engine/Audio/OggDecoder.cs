/*
 * Decodes a whole Ogg file into an array sized by the given info, so a failed decode still yields
 * the full length, as silence.
 */
using Raylib_cs;

namespace Velmora.Engine;

static unsafe class OggDecoder
{
    /// <summary>Decodes a file. One that breaks off is silent from there on.</summary>
    public static short[] Decode(string path, byte[] file, OggInfo info)
    {
        var samples = new short[info.Frames * info.Channels];
        Wave wave;
        fixed (byte* bytes = file)
        fixed (byte* type = ".ogg\0"u8)
            wave = Raylib.LoadWaveFromMemory((sbyte*)type, bytes, file.Length);
        if (wave.Data is null) Log.Error($"{path} can't be decoded");
        else
        {
            // With 1000 samples expected and 600 decoded, the last 400 stay zero; surplus samples
            // are dropped.
            int count = Math.Min(samples.Length, (int)(wave.SampleCount * wave.Channels));
            new ReadOnlySpan<short>(wave.Data, count).CopyTo(samples);
        }
        Raylib.UnloadWave(wave);
        return samples;
    }
}
