namespace Velmora.Battle;

/// <summary>
/// The trigger of a pooled object. It takes another shape for each loan without making new colliders.
/// </summary>
public sealed class HitVolume(Component holder)
{
    static readonly ColliderType[] shapes =
        [ColliderType.BoxCollider, ColliderType.SphereCollider, ColliderType.CapsuleCollider];

    Collider? main, wallCollider;
    SceneObject? wallChild;

    /// <summary>Switches the collider. Switching it on makes all who are inside enter anew.</summary>
    public bool Enabled
    {
        get => main is { Enabled: true };
        set
        {
            main?.Enabled = value;
            if (value) Physics.Jumped(holder.Object);
        }
    }

    /// <summary>Makes the colliders of all shapes, switched off, so that no later use has to.</summary>
    public void Prepare()
    {
        foreach (var shape in shapes) CreateCollider(holder.Object, shape, Vector3.One, Vector3.Zero)!.Enabled = false;
    }

    /// <summary>Takes this shape on the layer for hits, switched on. Call it once the object is in place.</summary>
    /// <param name="wallScale">
    /// The size of a second collider for walls, as a factor of this one; 0 = there is none.
    /// </param>
    public void Shape(ColliderType shape, Vector3 size, Vector3 centre, float wallScale = 0)
    {
        Shape(shape, size, centre, wallScale == 0 ? "BattleCollider" : "BattleColliderIgnoreWall");
        if (wallScale == 0) return;
        wallChild ??= new SceneObject("wallCollider", holder.Object);
        wallChild.Layer = Layers.Number("BattleColliderOnlyWall");
        wallCollider = CreateCollider(wallChild, shape, size * wallScale, centre);
    }

    public void Shape(ColliderType shape, Vector3 size, Vector3 centre, string layer)
    {
        Remove();
        holder.Object.Layer = Layers.Number(layer);
        main = CreateCollider(holder.Object, shape, size, centre);
    }

    public void Remove()
    {
        main?.Enabled = false;
        wallCollider?.Enabled = false;
        main = wallCollider = null;
    }

    /// <summary>Makes all who are inside enter anew, so that they can be hit again.</summary>
    public void Rearm()
    {
        Enabled = false;
        Enabled = true;
    }

    static ConvexCollider? CreateCollider(SceneObject on, ColliderType shape, Vector3 size, Vector3 centre)
    {
        ConvexCollider collider;
        switch (shape)
        {
            case ColliderType.BoxCollider:
                var box = on.GetOrAdd<BoxCollider>();
                collider = box;
                box.Size = size;
                break;
            case ColliderType.SphereCollider:
                var sphere = on.GetOrAdd<SphereCollider>();
                collider = sphere;
                sphere.Radius = size.X / 2;
                break;
            case ColliderType.CapsuleCollider:
                var capsule = on.GetOrAdd<CapsuleCollider>();
                collider = capsule;
                capsule.Radius = size.X / 2;
                capsule.Height = size.Y * 2;
                break;
            default: return null;
        }
        collider.Centre = centre;
        collider.isTrigger = true;
        collider.Enabled = true;
        Physics.Jumped(on);
        return collider;
    }
}
