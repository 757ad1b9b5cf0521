namespace Velmora.Startup;

// Sign-in channels of other platforms. A scene may contain their buttons; on the desktop they stay hidden.

public sealed class GoogleLogin : LoginBehaviour
{
    protected override PlatformLoginBase Provider => PlatformLoginGoogle.Instance;
}

public sealed class IOSLogin : LoginBehaviour
{
    protected override PlatformLoginBase Provider => PlatformLoginGameCenter.Instance;
}

public sealed class AppleLogin : LoginBehaviour
{
    protected override PlatformLoginBase Provider => PlatformLoginApple.Instance;
}

/// <summary>Lets developers in as several guests of one machine.</summary>
public sealed class EditorLogin : LoginBehaviour
{
    /// <summary>A text that is appended to the device's id, so that each guest has an id of his own.</summary>
    public static ref string extraID => ref suffix.Value;
    static readonly PerRun<string> suffix = new("");

    protected override PlatformLoginBase Provider => PlatformLoginEditor.Instance;
}
