namespace Velmora.Battle;

/// <summary>A moving platform. It travels along the places of its children and carries the units on it.</summary>
public sealed class BattleMap_Tile : Component
{
    /// <summary>Units a second that the platform travels.</summary>
    [Authored] public float moveSpeed = 1;

    /// <summary>The platform goes back the way it came. If not, it returns straight to its first place.</summary>
    [Authored] public bool reverse = true;

    readonly List<Entity> lstEntity = [];
    readonly List<Vector3> lstPosition = [];
    int moveTargetIdx = 1;
    bool isReversePhase;

    protected override void OnCreated()
    {
        foreach (var child in Object) lstPosition.Add(child.Placement.Position);
    }

    public void AddEntity(Entity entity)
    {
        if (!lstEntity.Contains(entity)) lstEntity.Add(entity);
    }

    public void RemoveEntity(Entity entity) => lstEntity.Remove(entity);

    protected override void OnFrame()
    {
        if (lstPosition.Count == 0) return;
        moveTargetIdx = Math.Clamp(moveTargetIdx, 0, lstPosition.Count - 1);
        var from = Position;
        var goal = lstPosition[moveTargetIdx];
        var to = from.MovedToward(goal, moveSpeed * Clock.FrameTime);
        Position = to;
        foreach (var rider in lstEntity) rider.Position += to - from;
        if (to == goal) ChooseNextWayPoint();
    }

    void ChooseNextWayPoint()
    {
        moveTargetIdx += isReversePhase ? -1 : 1;
        if (moveTargetIdx < 0)
        {
            moveTargetIdx = 1;
            isReversePhase = false;
        }
        else if (moveTargetIdx >= lstPosition.Count)
            (moveTargetIdx, isReversePhase) = reverse ? (lstPosition.Count - 2, true) : (0, false);
    }
}
