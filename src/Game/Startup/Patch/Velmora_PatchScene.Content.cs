using Velmora.Net;
using static Velmora.Core.ZURAdminSetting;

namespace Velmora.Startup;

// From the version check to the login screen: the one-time questions, then opening or downloading the bundles.
public sealed partial class Velmora_PatchScene
{
    /// <summary>The panel that asks whether files on the device may be read.</summary>
    [Authored] public SceneObject permissionRoot = null!;
    [Authored] public Text text_PermissionDesc = null!;
    [Authored] public Button btnPermission = null!;

    /// <summary>The panel that asks which advertisements the player wants.</summary>
    [Authored] public SceneObject adsEUAgreementRoot = null!;
    [Authored] public Button adsEUAgreementRandom = null!, adsEUAgreementPersonal = null!;

    bool IsClickPermissionOK;

    IEnumerator<Wait?> StartPatch()
    {
        var service = ZURAdmin.Instance;
        yield return Run(service.CacheOptionAsync());
        Velmora_Analytics.LogEventPatch("Patch_ZURAdmin_CashOption");
        HttpDownloadCore.DisableAutoRedirect = service.GetOption("DisableAutoRedirect") == "true";

        var location = ZURAdminSetting.Instance?.settings.bundleLocation;
        if (location == EDefaultBundleLocation.Obb_Android) yield return Run(RequestAndroidPermissions());
        yield return null;
        if (RemoteConfigInit.Instance.GetBool("ads")) yield return Run(RequestEUAgreement());

        ContentBundleLoader.LoadAll_BundlePath();
        if (location == EDefaultBundleLocation.StreamingAssets)
            yield return Run(ContentBundleLoader.LoadAll_FromStreamingAsset(true, patchProgress, patchText));
        else yield return Run(PatchFromCDN(service.GetOption("cdn"), service.GetOptionClass<PatchPaths>("cdnPath")));

        // The patch stops here: a lobby without some of its bundles would be full of holes.
        if (ContentBundleLoader.failCount > 0)
        {
            Halt($"patch failed. ({ContentBundleLoader.failCount}) file(s)");
            yield return null;
        }
        yield return Run(StartZURAdminLogin());
    }

    IEnumerator<Wait?> StartZURAdminLogin()
    {
        Velmora_Analytics.LogEventPatch("Patch_End");
        yield return null;
        uiSystem.Object.DestroyNow();
        StringManager.LoadAll();        // before the login screen is activated, which needs its texts
        loginRoot.Active = true;
        Object.Active = false;
    }

    // ---- asked once ----

    IEnumerator<Wait?> RequestAndroidPermissions()
    {
        while (!Preferences.Has("ExternalStorageRead") && !IsClickPermissionOK)
        {
            if (!permissionRoot.Active)
            {
                text_PermissionDesc.SetKey("Permission.ExternalStorageRead");
                permissionRoot.Active = true;
            }
            yield return null;
        }
    }

    /// <summary>Remembers the answer, and no more: a desktop has no permission to request.</summary>
    void PermissionOK()
    {
        Preferences.Set("ExternalStorageRead", "OK");
        Preferences.Flush();
        IsClickPermissionOK = true;
        permissionRoot.Active = false;
    }

    IEnumerator<Wait?> RequestEUAgreement()
    {
        yield return null;
        while (!Preferences.Has("EUAgreement"))
        {
            adsEUAgreementRoot.Active = true;
            yield return null;
        }
        adsEUAgreementRoot.Active = false;
    }

    void OnEUAgreement(bool isPersonal)
    {
        Velmora_Options.data.SetBoolOption("persoanlAds", isPersonal);
        Velmora_Options.Save();
        Preferences.Flush();
    }
}
