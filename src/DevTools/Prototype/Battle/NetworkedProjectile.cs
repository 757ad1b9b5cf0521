using Velmora.Battle;

namespace Velmora.DevTools;

/// <summary>A shot of the prototype. Each peer flies it straight on by itself, and the host ends it.</summary>
public sealed class NetworkedProjectile : SharedBattleObject
{
    /// <summary>How fast the shot flies, in units a second.</summary>
    [Authored] public float speed = 8;

    /// <summary>How far the shot flies, in units.</summary>
    [Authored] public float range = 14;

    [Authored] public DamageInfo damageInfo = null!;

    public readonly Synced<int> id = Synced.Int();
    public readonly Synced<Vector3> startPos = Synced.Vector(), syncDir = Synced.Vector(Vector3.UnitZ);

    /// <summary>On the host: the local time at which the shot was made.</summary>
    public long createTimeTick { get; private set; }

    /// <summary>On the host: the shot's damage. Nothing in the prototype has health that it could take.</summary>
    public DamageData? damageData { get; private set; }

    protected override Synced[] ListValues() => [id, startPos, syncDir];

    /// <summary>Makes a shot on the host; none where no host runs.</summary>
    public static NetworkedProjectile? CreateInstance(int id, Vector3 worldPos, Vector3 dir)
    {
        if (RPGNetworkManager.instance is not { Host: { } host } manager) return null;
        var shot = manager.templateProjectile.Copy();
        shot.Position = worldPos;
        shot.Placement.Forward = dir;
        shot.id.Value = id;
        shot.startPos.Value = worldPos;
        shot.syncDir.Value = dir;
        shot.createTimeTick = DateTime.Now.Ticks;
        shot.damageData = new DamageData(DamageType.eProjectile).Set(shot.damageInfo, damageChangeRatio: 1);
        host.Spawn(shot);
        return shot;
    }

    protected override void OnPhysics()
    {
        Position += syncDir.Value * (speed * Clock.PhysicsStep);
        if (Vector3.Distance(Position, startPos.Value) >= range) Host?.Destroy(this);
    }
}
