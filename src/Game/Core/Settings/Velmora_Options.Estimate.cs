namespace Velmora.Core;

// Estimates a graphics quality level from the hardware.
public static partial class Velmora_Options
{
    /// <summary>The relative cost of each quality level.</summary>
    static readonly float[] levelFactors = [5, 30, 80, 130, 200, 320];

    /// <summary>The shader level that the engine's window requires: OpenGL 3.3.</summary>
    const int ShaderLevel = 33;

    /// <summary>The level that fits this machine; 0 is the lowest.</summary>
    public static int AutoChooseQualityLevel()
    {
        LogSystemInfo();
        return EstimateLevel(ShaderLevel, Environment.ProcessorCount, Gpu.Memory, Screen.Size, Quality.LevelCount);
    }

    /// <param name="memory">The memory of the graphics card in MB.</param>
    public static int EstimateLevel(int shaderLevel, int processors, int memory, Vector2 picture, int levels)
    {
        int rate = shaderLevel switch { < 10 => 1000, < 20 => 1300, < 30 => 2000, _ => 3000 };
        rate *= processors switch { >= 6 => 3, >= 3 => 2, _ => 1 };
        if (memory >= 512) rate *= 2; else if (memory <= 128) rate /= 2;
        double need = (picture.X * picture.Y + 120000) * 0.00003;

        int level = 0;
        while (level < levels && level < levelFactors.Length - 1 && need * levelFactors[level + 1] < rate) level++;
        return level;
    }

    public static void LogSystemInfo()
    {
        var text = $"Os : {Device.Os}\nHardware : {Device.Hardware}\nLanguage : {Device.Language}\n"
            + $"Graphics memory : {Gpu.Memory}\nPicture : {Screen.Size}";
        LogCollector.AddToList(text, null, null);
    }
}
