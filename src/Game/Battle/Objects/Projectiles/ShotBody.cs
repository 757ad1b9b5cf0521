namespace Velmora.Battle;

/// <summary>The part of a shot that touches others: a volume of its own, or the colliders of its model.</summary>
sealed class ShotBody(BattleProjectile shot)
{
    const string HitLayer = "BattleColliderIgnoreWall";

    readonly HitVolume volume = new(shot);
    readonly List<Collider> modelColliders = [];
    Held<FXHandler> model;

    /// <summary>Whether the shot touches others. Switching this on makes all who are inside enter anew.</summary>
    public bool Enabled
    {
        set
        {
            // A model that has played to its end may serve another shot by now.
            if (model.OrNone() is null) modelColliders.Clear();
            foreach (var collider in modelColliders) collider.Enabled = value;
            volume.Enabled = value;
        }
    }

    /// <summary>Makes the colliders that a pooled shot may need.</summary>
    public void Prepare() => volume.Prepare();

    /// <summary>Takes the volume that the shot's colliderInfo describes, switched on.</summary>
    public void Shape(ColliderInfo info) =>
        volume.Shape(info.shape, new(info.scaleX, info.scaleY, info.scaleZ), Vector3.Zero, HitLayer);

    /// <summary>Takes the colliders of the shot's model, switched on.</summary>
    public void TakeColliders(Held<FXHandler> model)
    {
        this.model = model;
        model.OrNone()?.Object.GetAllBelow(modelColliders);
        foreach (var collider in modelColliders)
        {
            collider.isTrigger = true;
            collider.Object.Layer = Layers.Number(HitLayer);
        }
        Enabled = true;
    }

    public void Remove()
    {
        volume.Remove();
        modelColliders.Clear();
        model = default;
    }
}
