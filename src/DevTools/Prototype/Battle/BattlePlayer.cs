namespace Velmora.DevTools;

/// <summary>A player in the prototype's battle. His own client moves him; the host makes his shots.</summary>
public sealed class BattlePlayer : SharedBattleObject
{
    const float TimeSyncInterval = 10, MuzzleDistance = 0.6f;
    const int ProjectileID = 1;

    /// <summary>The number of places beside each other at which newcomers start.</summary>
    const int StartPlaces = 4;

    /// <summary>No host's clock is outside these, and near the calendar's ends sums of times would overflow.</summary>
    static readonly DateTime earliestTime = new(2000, 1, 1), latestTime = new(3000, 1, 1);

    static readonly Plane m_kGround = new(Vector3.UnitY, 0);

    /// <summary>On the host: the battle players, in the order of their start.</summary>
    public static readonly List<BattlePlayer> online = [];

    /// <summary>On the host: the connections that own a battle player.</summary>
    public static readonly HashSet<Connection> battlePlayer = [];

    /// <summary>The way from one start place to the next, in units.</summary>
    [Authored] public Vector3 startSpacing = new(2, 0, 0);

    public readonly Synced<string> playerName = Synced.Text("me");

    /// <summary>How fast the player walks, in units a second.</summary>
    public readonly Synced<float> moveSpeed = Synced.Float(1.5f);

    /// <summary>Seconds since the owner was told the time; it starts overdue.</summary>
    float lastTimeSync = 100;

    bool hasWarned;

    /// <summary>This client's own player.</summary>
    public static BattlePlayer? localPlayer { get => field.OrNone(); private set; }

    protected internal override PlaceSource MovedBy => PlaceSource.Owner;

    protected override Synced[] ListValues() => [playerName, moveSpeed];

    // ---- coming and going ----

    protected internal override void OnHostStarted()
    {
        Position += startSpacing * (online.Count % StartPlaces);
        battlePlayer.Add(Owner!);
        Host!.RebuildObservers();
        online.Add(this);
    }

    protected internal override void OnHostEnded()
    {
        online.Remove(this);
        if (!online.Exists(other => other.Owner == Owner)) battlePlayer.Remove(Owner!);
    }

    protected internal override void OnClientStarted()
    {
        base.OnClientStarted();
        if (IsLocalPlayer) localPlayer = this;
    }

    // ---- steering ----

    protected override void OnPhysics()
    {
        if (RPGNetworkManager.instance.Client is null)
        {
            if (Host is not null && !hasWarned) Debug.LogWarning($"{Name} is not steered here: no client is running");
            hasWarned = true;
        }
        else if (IsLocalPlayer && Camera.Main is { } camera)
        {
            Move(camera);
            FacePointer(camera);
        }
    }

    void Move(Camera camera)
    {
        if (Input.Stick == Vector2.Zero) return;
        var withoutPitch = Angles.ToRotation(camera.Placement.WorldAngles with { X = 0 });
        var move = Vector3.Transform(new Vector3(Input.Stick.X, 0, Input.Stick.Y), withoutPitch);
        Position += move * (Clock.PhysicsStep * moveSpeed.Value);
    }

    void FacePointer(Camera camera)
    {
        if (!camera.ScreenRay(Input.PointerPosition).Meets(m_kGround, out var hit)) return;
        var direction = (hit - Position).Flat.Normalised;
        if (direction != Vector3.Zero) Placement.Forward = direction;
    }

    protected override void OnFrame()
    {
        if (IsLocalPlayer && IsFirePressed) Cmd_Fire(Position, Placement.Forward);
        if (Host is null) return;
        lastTimeSync += Clock.UnscaledFrameTime;
        if (lastTimeSync <= TimeSyncInterval) return;
        lastTimeSync = 0;
        TargetRpcServerTime(DateTime.UtcNow.Ticks);
    }

    /// <summary>Whether the player shoots: the left button is pressed, and not on a widget.</summary>
    static bool IsFirePressed => Input.PointerPressed && Gestures.ElementAt(Input.PointerPosition) is null;

    // ---- shots ----

    void Cmd_Fire(Vector3 pos, Vector3 dir) => SendToHost(Command().Vector(pos).Vector(dir));

    protected internal override bool RunCommand(string name, WireReader arguments)
    {
        if (name != nameof(Cmd_Fire)) return false;
        var pos = arguments.Vector();
        var dir = arguments.Direction();
        NetworkedProjectile.CreateInstance(ProjectileID, pos + dir * MuzzleDistance, dir);
        return true;
    }

    // ---- the host's clock ----

    void TargetRpcServerTime(long utcTick) => SendToOwner(Call().Packed((ulong)utcTick));

    protected internal override bool RunCall(string name, WireReader arguments)
    {
        if (name != nameof(TargetRpcServerTime)) return false;
        ulong utcTick = arguments.Packed();
        if (utcTick < (ulong)earliestTime.Ticks || utcTick > (ulong)latestTime.Ticks)
            throw new NonsenseException($"the impossible time {utcTick}");
        LocalDateTime.Initialize(new((long)utcTick, DateTimeKind.Utc));
        return true;
    }
}
