namespace Velmora.DevTools;

/// <summary>An object of the prototype's battle. All who have a battle player see it.</summary>
public abstract class SharedBattleObject : SharedObject
{
    /// <summary>
    /// The object's visible part. It is inactive in the template: a
    /// host that is in the lobby has the object, but does not see it.
    /// </summary>
    [Authored] public SceneObject look = null!;

    protected internal override bool MayObserve(Connection connection) =>
        BattlePlayer.battlePlayer.Contains(connection);

    protected internal override void OnClientStarted() => look.Active = true;
}
