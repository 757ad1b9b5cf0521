namespace Velmora.Engine;

/// <summary>Keeps its object at a bone of the figure above it.</summary>
public sealed class BoneFollower : Component
{
    /// <summary>The name of the bone that the object follows, as in "weapon".</summary>
    [Authored] public string bone = "";

    Animator? animator;
    int index;

    protected internal override void OnEnabled()
    {
        animator = Animator.Above(Object, bone, static (skeleton, name) => skeleton.Find(name) >= 0);
        if (animator is null) { Log.Error($"There is no bone \"{bone}\" above", this); return; }
        index = animator.Skeleton!.Find(bone);
        animator.Join(this);
        Follow();
    }

    protected internal override void OnDisabled() => animator?.Leave(this);

    internal void Follow()
    {
        var (place, turn) = animator!.BonePlace(index);
        if (Object.Parent == animator.Object)
        {
            Placement.LocalPosition = place;
            Placement.LocalRotation = turn;
        }
        else Placement.Place(animator.Placement.PointToWorld(place), animator.Placement.Rotation * turn);
    }
}
