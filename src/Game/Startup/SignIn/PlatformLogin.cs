/*
 * Runs a sign-in attempt on one channel and hands its outcome to the caller's callbacks.
 * DoAuthenticate stores the callbacks in shared fields, then calls the provider's Authenticate,
 * which reports through them. The guest completes at once, while the channels derived from
 * PlatformLoginElsewhere answer with an error.
 */
using Velmora.Net;

namespace Velmora.Startup;

/// <summary>Base of the sign-in providers: keeps the callbacks and reports exceptions as errors.</summary>
public abstract class PlatformLogin<T> : MonoSingleton<T>, PlatformLoginBase where T : PlatformLogin<T>, new()
{
    protected Action<string>? onError, onDisplayText;
    protected Action? onComplete;

    public abstract ELoginChannelCode eChannelCode { get; }
    public abstract string userID { get; }
    public virtual bool IsEnableLogin => true;

    public void DoAuthenticate(Action<string>? onError, Action? onComplete, Action<string>? onDisplayText)
    {
        // Stored before Authenticate runs, because a provider may answer before that call returns,
        // as the guest does. A further attempt replaces them.
        this.onError = onError;
        this.onComplete = onComplete;
        this.onDisplayText = onDisplayText;
        Velmora_Analytics.LogEvent($"LoginStart_{eChannelCode}");
        // Catches only what is thrown before Authenticate returns; a reply that arrives later runs
        // outside this block.
        try { Authenticate(); }
        catch (Exception e) { onError?.Invoke($"{eChannelCode} login Exception. Message : {e.Message}"); }
    }

    protected abstract void Authenticate();
}

/// <summary>A guest is identified by the device id.</summary>
public sealed class PlatformLoginGuest : PlatformLogin<PlatformLoginGuest>, PlatformLoginBase
{
    public override ELoginChannelCode eChannelCode => ELoginChannelCode.Guest;
    public override string userID => NativeDeviceInfoExt.Instance.GetCustomUDID();
    /// <summary>
    /// Takes the place of the interface's default test for a non-empty userID, because the class
    /// lists PlatformLoginBase again.
    /// </summary>
    public bool IsExistAccount => Device.HasUniqueId;

    protected override void Authenticate() => onComplete?.Invoke();
}

/// <summary>A channel of another platform or of a developer's tool: it is known, but can't be used here.</summary>
public abstract class PlatformLoginElsewhere<T> : PlatformLogin<T> where T : PlatformLogin<T>, new()
{
    /// <summary>
    /// Being empty, it makes the interface's default IsExistAccount false.
    /// </summary>
    public override string userID => "";
    public override bool IsEnableLogin => false;

    protected override void Authenticate() => onError?.Invoke($"{eChannelCode} login is not available on this device");
}

public sealed class PlatformLoginGoogle : PlatformLoginElsewhere<PlatformLoginGoogle>
{
    public override ELoginChannelCode eChannelCode => ELoginChannelCode.Google;
}

public sealed class PlatformLoginGameCenter : PlatformLoginElsewhere<PlatformLoginGameCenter>
{
    public override ELoginChannelCode eChannelCode => ELoginChannelCode.GameCenter;
}

public sealed class PlatformLoginApple : PlatformLoginElsewhere<PlatformLoginApple>
{
    public override ELoginChannelCode eChannelCode => ELoginChannelCode.Apple;
}

public sealed class PlatformLoginEditor : PlatformLoginElsewhere<PlatformLoginEditor>
{
    /// <summary>
    /// Shares the guest's code, so its start is logged as "LoginStart_Guest" too.
    /// </summary>
    public override ELoginChannelCode eChannelCode => ELoginChannelCode.Guest;
    /// <summary>
    /// The suffix lets one device have several ids.
    /// </summary>
    public override string userID => Device.UniqueId + EditorLogin.extraID;
}
