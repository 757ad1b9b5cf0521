namespace Velmora.Core;

/// <summary>
/// A service that exists once for the whole run, on an object that survives every change of scene.
/// It is found in the scenes or made at the first call of <see cref="Instance"/>.
/// </summary>
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    static T? _instance;
    static readonly PerRun<bool> hasQuit = new();

    /// <summary>The service that this thread has for itself, such as the server's tables beside the client's.</summary>
    [ThreadStatic] internal static T? OfThisThread;

    /// <summary>The service sets itself up as soon as its object exists. If not, its first user calls Init.</summary>
    [Authored] public bool awakeInit;

    bool _bInit;

    /// <summary>The service. Null only while the application quits, if it is destroyed or was never created.</summary>
    public static T Instance => OfThisThread ?? _instance.OrNone() ?? FindOrMake()!;

    public static bool HasInstance() => OfThisThread is not null || (!hasQuit.Value && _instance);

    public static bool IsApplicationQuit() => hasQuit.Value;

    /// <summary>Sets the service up. Further calls do nothing.</summary>
    public void Init()
    {
        if (_bInit) return;
        _Initialize();
        _bInit = true;
    }

    protected virtual void _Initialize() { }
    protected virtual void _OnDestroy() { }
    protected virtual void _OnApplicationQuit() { }

    static T? FindOrMake()
    {
        var all = Scenes.FindAll<T>();
        _instance = all.FirstOrDefault();
        if (all.Count > 1)
        {
            Debug.LogError($"[Singleton] {typeof(T).Name} Something went really wrong  - "
                + "there should never be more than 1 singleton! Reopenning the scene might fix it.");
            return _instance;
        }
        if (_instance is null)
        {
            if (hasQuit.Value) return null;
            Make();
        }
        Scenes.Keep(_instance!.Object);
        return _instance;
    }

    /// <summary>
    /// Makes the service. Its object is activated only after the
    /// static is set, so that its start-up hooks can use Instance.
    /// </summary>
    static void Make()
    {
        var holder = new SceneObject("") { Active = false };
        _instance = holder.Add<T>();
        holder.Name = "(singleton) " + typeof(T).FullName;
        holder.Active = true;
    }

    protected override void OnCreated()
    {
        if (awakeInit) Init();
    }

    protected override void OnQuitting()
    {
        hasQuit.Value = true;
        _OnApplicationQuit();
    }

    protected override void OnDestroyed()
    {
        _OnDestroy();
        _instance = null;
    }
}
