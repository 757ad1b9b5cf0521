namespace Velmora.Net;

public sealed class NativeDeviceInfoExt
{
    public static NativeDeviceInfoExt Instance { get; } = new();

    /// <summary>The id of the device, with which a guest signs in.</summary>
    public string GetCustomUDID() => Device.UniqueId;
}
