using Velmora.Battle;

namespace Velmora.Practice;

static class UnitPicker
{
    /// <summary>The foremost unit that passes the filter and whose body is seen at this point of the screen.</summary>
    public static Entity? PickEntity(Vector2 screenPoint, Predicate<Entity> filter)
    {
        if (Camera.Main is not { } camera) return null;
        List<RayHit> hits = [];
        Physics.RayHits(camera.ScreenRay(screenPoint), Physics.AllLayers, hits);
        foreach (var hit in hits)
        {
            var unit = hit.Collider.Object.GetAbove<Entity>();
            if (unit is not null && hit.Collider == unit.boneTransform?.entityCollider && filter(unit)) return unit;
        }
        return null;
    }
}
