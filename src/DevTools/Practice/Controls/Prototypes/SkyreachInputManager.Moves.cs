using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>Moving the group, or one unit of it.</summary>
public sealed partial class SkyreachInputManager
{
    /// <summary>Units on the ground: a shorter drag counts as a click.</summary>
    const float ShortestDrag = 0.3f;

    /// <param name="targetPosition">The ground under the press.</param>
    /// <param name="singleMoveUnit">The unit that moves; none = the whole group does.</param>
    readonly record struct ForceMoveCommand(Vector3 targetPosition, Unit? singleMoveUnit);

    /// <summary>The formation: each child is the place of the unit of its name, and the group faces +z.</summary>
    [Authored] public SceneObject formationRoot = null!;

    /// <summary>The move that the player is dragging.</summary>
    ForceMoveCommand? forceMove;

    public static bool IsDubleTouch => Input.IsHeld(Key.LeftAlt);

    public Unit? GetMouseUnit() =>
        UnitPicker.PickEntity(Input.PointerPosition, picked => myControlUnit.Contains(picked)) as Unit;

    void UpdateGroupMove()
    {
        if (forceMove is not { } move)
        {
            if (IsPressedOnField) BeginMove();
        }
        else if (Input.PointerReleased)
        {
            forceMove = null;
            EndMove(move);
        }
    }

    void BeginMove()
    {
        if (!BattleMap.GetMouseGroundPosition(out var point)) return;
        if (!IsDubleTouch) forceMove = new(point, null);
        else if (GetMouseUnit() is { } unit) forceMove = new(point, unit);
    }

    void EndMove(ForceMoveCommand move)
    {
        if (!BattleMap.GetMouseGroundPosition(out var release)) return;
        var dir = release - move.targetPosition;
        if (move.singleMoveUnit is { } single) Send(single, release, Vector3.Zero);
        else if (dir.Length() > ShortestDrag) FormUp(move.targetPosition, dir);
    }

    void FormUp(Vector3 centre, Vector3 dir)
    {
        formationRoot.Placement.Position = centre;
        formationRoot.Placement.Forward = dir.Normalised;
        foreach (var unit in myControlUnit)
            if (formationRoot.FindChildByName(unit.Name) is { } place) Send(unit, place.Placement.Position, dir);
    }

    static void Send(Unit unit, Vector3 goal, Vector3 endDirection)
    {
        if (!Entity.IsActiveEntity(unit)) return;
        unit.moveBehaviour.MoveTo(EMoveType.eForceMove, goal);
        unit.moveBehaviour.SetEndDirection(endDirection);
    }
}
