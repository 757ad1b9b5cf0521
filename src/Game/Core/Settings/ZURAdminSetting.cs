namespace Velmora.Core;

/// <summary>The settings that are fixed for a build, shipped in the package.</summary>
public sealed class ZURAdminSetting : DataAsset
{
    public const string SETTING_FILE_RESOUCES_PATH = "ZURAdminSetting.asset";

    public enum EDefaultBundleLocation
    {
        /// <summary>None come with the program: all are fetched.</summary>
        CustomCDN,

        /// <summary>In the program's own folder.</summary>
        StreamingAssets,

        /// <summary>In one archive beside the program.</summary>
        Obb_Android,

        /// <summary>In the program's own folder, and newer ones are fetched.</summary>
        StreamingAssets_iOS_Live,
    }

    [ContentKind]
    public sealed class SettingValues
    {
        /// <summary>Shown to players after "build : ". Empty for the program's own time.</summary>
        [Authored] public string buildTime = "";

        /// <summary>The server's host, unless the app-information service names one.</summary>
        [Authored] public string serverip = "localhost";

        /// <summary>Base address of the app-information service.</summary>
        [Authored] public string appInfoAddress = "local://appinfo/";

        /// <summary>
        /// SHA-256 of the pinned server certificate; empty = any that the system trusts. A stand-alone server prints
        /// its own at start.
        /// </summary>
        [Authored] public string serverFingerprint = "";

        /// <summary>Which game this is.</summary>
        [Authored] public string AppCode = "MyAppCode";

        /// <summary>Which set of servers it plays on.</summary>
        [Authored] public string ServerSetCode = "Global";

        /// <summary>Region of the publisher.</summary>
        [Authored] public string PublishCode = "Asia";

        /// <summary>Dev, or what testers and players get.</summary>
        [Authored] public string BuildType = "Dev";

        /// <summary>The store that sells it.</summary>
        [Authored] public string Market = "Android";

        /// <summary>Its id in the store of the other platform, for links.</summary>
        [Authored] public string iosID = "";

        /// <summary>Where the built-in bundles are.</summary>
        [Authored] public EDefaultBundleLocation bundleLocation = EDefaultBundleLocation.StreamingAssets;
    }

    /// <summary>The values of this build.</summary>
    [Authored] public SettingValues settings = new();

    static ZURAdminSetting? _instance;

    static ZURAdminSetting() => Runtime.Ended += () => _instance = null;

    /// <summary>Null when the package has none.</summary>
    public static ZURAdminSetting? Instance => _instance ??= Load();

    static ZURAdminSetting? Load()
    {
        if (Assets.Load<ZURAdminSetting>("Resources/ZURAdminSetting") is not { } found)
        {
            Debug.LogError("load fail " + SETTING_FILE_RESOUCES_PATH);
            return null;
        }
        if (found.settings.buildTime == "") found.settings.buildTime = $"{Application.BuildTime:yyyy-MM-dd HH:mm}";
        return found;
    }
}
