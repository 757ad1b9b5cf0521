namespace Velmora.DevTools;

/// <summary>A monster of the prototype. The host walks it toward the first player.</summary>
public sealed class BattleMonster : SharedBattleObject
{
    /// <summary>How fast the monster walks, in units a second.</summary>
    [Authored] public float speed = 0.5f;

    public readonly Synced<int> id = Synced.Int();

    protected internal override PlaceSource MovedBy => PlaceSource.Host;

    protected override Synced[] ListValues() => [id];

    /// <summary>Makes a monster on the host; none where no host runs.</summary>
    public static BattleMonster? CreateInstance(Vector3 worldPos)
    {
        if (RPGNetworkManager.instance is not { Host: { } host } manager) return null;
        var monster = manager.templateMonster.Copy();
        monster.Placement.Place(worldPos, Quaternion.Identity);
        monster.id.Value = 0;
        host.Spawn(monster);
        return monster;
    }

    protected override void OnPhysics()
    {
        if (Host is not null && BattlePlayer.online is [var first, ..])
            Chase.Step(Placement, first.Position, speed * Clock.PhysicsStep);
    }
}
