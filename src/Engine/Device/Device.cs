using System.Diagnostics;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Velmora.Engine;

public enum DevicePlatform { Windows, MacOs, Linux }

public enum Reachability { None, Carrier, LocalNetwork }

/// <summary>Facts about the player's machine, and the few things that a game may ask it to do.</summary>
public static class Device
{
    const int IdLength = 32;

    static string? uniqueId;
    static (bool Known, long Until) network;

    public static DeviceLanguage Language => Locale.Language;

    /// <summary>The country of the system's locale in two capitals, as in "KR"; "" when it names none.</summary>
    public static string Region => Locale.Region;

    public static DevicePlatform Platform =>
        OperatingSystem.IsWindows() ? DevicePlatform.Windows
        : OperatingSystem.IsMacOS() ? DevicePlatform.MacOs
        : DevicePlatform.Linux;

    public static string Os => RuntimeInformation.OSDescription;

    public static string Hardware =>
        $"{RuntimeInformation.OSArchitecture}, {Environment.ProcessorCount} cores, "
        + $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20} MB";

    /// <summary>
    /// A random text, the same in every run of this player. Guests are known by it, so it has a file of its own.
    /// </summary>
    public static string UniqueId => uniqueId ??= ReadId() ?? MakeId();

    /// <summary>
    /// Whether the id's file is there. While it is missing or damaged, the next use of <see cref="UniqueId"/> makes a
    /// new one. A file that can't be read counts as there, and <see cref="UniqueId"/> throws the reason.
    /// </summary>
    public static bool HasUniqueId
    {
        get
        {
            try { return (uniqueId ??= ReadId()) is not null; }
            catch (Exception e) when (e.IsFileError()) { return true; }
        }
    }

    public static string UniqueIdFile => Path.Combine(Folders.Persistent, "device.id");

    public static Reachability Reachability => HasNetwork() ? Reachability.LocalNetwork : Reachability.None;

    /// <summary>The system's clipboard while there is a window, else one of the program's own.</summary>
    public static IClipboard Clipboard { get; set; } = new PrivateClipboard();

    /// <summary>
    /// Asks for a screen that never dims. It has no effect: desktops stay awake on input by themselves.
    /// </summary>
    public static bool StaysAwake { get; set; }

    /// <summary>Shows a web page in the player's browser.</summary>
    /// <returns>False when the address is none of the web, or when there is no browser.</returns>
    public static bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return false;
        try
        {
            // The system's opener gets the whole address as one argument; no command line is made of it.
            using var opener = Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or IOException)
        {
            Log.Warn($"No browser opened {uri.Host}: {e.Message}");
            return false;
        }
    }

    static string? ReadId()
    {
        var id = File.Exists(UniqueIdFile) ? SafeFile.Read(UniqueIdFile).Trim() : "";
        // When the power fails, a file may keep its length, but hold only zeros.
        return id.Length >= IdLength && !id.Contains('\0') ? id : null;
    }

    static string MakeId()
    {
        var id = Guid.NewGuid().ToString("N");
        SafeFile.Write(UniqueIdFile, id);
        return id;
    }

    /// <summary>Whether there is a network. The answer is kept for a second, since games ask in every frame.</summary>
    static bool HasNetwork()
    {
        if (Environment.TickCount64 >= network.Until)
            network = (NetworkInterface.GetIsNetworkAvailable(), Environment.TickCount64 + 1000);
        return network.Known;
    }

    internal static void Forget() => uniqueId = null;
}
