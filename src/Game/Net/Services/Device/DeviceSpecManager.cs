namespace Velmora.Net;

/// <summary>The hardware of the player's machine.</summary>
public static class DeviceSpecManager
{
    const string Unknown = "Unknown";

    public enum EDeviceMemorySpec { eNone, eLowLevel, eMiddleLevel, eHighLevel, eCount }

    public sealed class DeviceStat
    {
        public string Platform = Unknown, DeviceModel = Unknown, GPUName = Unknown, GPUVersion = Unknown;
        public string ProcessType = Unknown, OSSystem = Unknown;

        // The memory in megabytes.
        public int GPUMemory, MainMemory;

        public int MaxTextureSize, ShaderLevel, CPUCount;
    }

    public static readonly DeviceStat ms_DevcieStat = new();

    public static void UpdateDeviceStat()
    {
        var stat = ms_DevcieStat;
        stat.Platform = Device.Platform.ToString();
        stat.OSSystem = Device.Os;
        stat.ProcessType = Device.Hardware;
        stat.GPUName = Gpu.Name ?? Unknown;
        stat.GPUVersion = Gpu.Version ?? Unknown;
        stat.MaxTextureSize = Gpu.MaxTextureSize;
        stat.ShaderLevel = Gpu.ShaderLevel;
        stat.GPUMemory = Gpu.Memory;
        stat.CPUCount = Environment.ProcessorCount;
        stat.MainMemory = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
    }

    /// <summary>
    /// The class of the machine's memory: always the highest, since any machine that runs the game has enough.
    /// </summary>
    public static EDeviceMemorySpec GetDeviceMemorySpec() => EDeviceMemorySpec.eHighLevel;
}
