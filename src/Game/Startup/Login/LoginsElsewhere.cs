namespace Velmora.Startup;

// Ways in that belong to other devices. A scene may offer them all the same: their buttons stay hidden here.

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
    /// <summary>Tells the guests apart.</summary>
    public static string extraID { get; set; } = "";

    protected override PlatformLoginBase Provider => PlatformLoginEditor.Instance;
}
