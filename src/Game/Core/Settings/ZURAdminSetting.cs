namespace Velmora.Core;

/// <summary>The settings that are fixed for a build, shipped in the package.</summary>
public sealed class ZURAdminSetting : DataAsset
{
    public const string SETTING_FILE_RESOUCES_PATH = "ZURAdminSetting.asset";

    public enum EDefaultBundleLocation
    {
        /// <summary>No bundles come with the program: all are downloaded.</summary>
        CustomCDN,

        /// <summary>The bundles lie in the program's own folder.</summary>
        StreamingAssets,

        /// <summary>The bundles lie in one archive beside the program.</summary>
        Obb_Android,

        /// <summary>The bundles lie in the program's own folder, and newer ones are downloaded.</summary>
        StreamingAssets_iOS_Live,
    }

    [ContentKind]
    public sealed class SettingValues
    {
        /// <summary>
        /// The time of the build, which players read after "build : "; empty = the time of the program's file.
        /// </summary>
        [Authored] public string buildTime = "";

        /// <summary>The host of the game's server, unless the app-information service names one.</summary>
        [Authored] public string serverip = "localhost";

        /// <summary>The base address of the app-information service.</summary>
        [Authored] public string appInfoAddress = "local://appinfo/";

        /// <summary>
        /// The SHA-256 of the certificate that the server must have; empty = any
        /// that the system trusts. A stand-alone server prints its own at start.
        /// </summary>
        [Authored] public string serverFingerprint = "";

        /// <summary>The code by which the app-information service knows this game.</summary>
        [Authored] public string AppCode = "MyAppCode";

        /// <summary>The code of the set of servers on which this build plays.</summary>
        [Authored] public string ServerSetCode = "Global";

        /// <summary>The region in which the game is published.</summary>
        [Authored] public string PublishCode = "Asia";

        /// <summary>The kind of build: "Dev", or what testers and players get.</summary>
        [Authored] public string BuildType = "Dev";

        /// <summary>The store that sells the game.</summary>
        [Authored] public string Market = "Android";

        /// <summary>The game's id in the store of the other platform, for links.</summary>
        [Authored] public string iosID = "";

        /// <summary>Where the bundles are that come with the program.</summary>
        [Authored] public EDefaultBundleLocation bundleLocation = EDefaultBundleLocation.StreamingAssets;
    }

    /// <summary>The values of this build.</summary>
    [Authored] public SettingValues settings = new();

    static readonly PerRun<ZURAdminSetting?> loaded = new();

    /// <summary>The settings; null when the package has none.</summary>
    public static ZURAdminSetting? Instance => loaded.Value ??= Load();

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
