namespace Velmora.Battle;

/// <summary>A volume that a step has set down where its spawner is. It may move along with the spawner.</summary>
public abstract class PlacedVolume : SpawnedObject
{
    protected readonly HitVolume volume;

    ColliderCreateTransform relTransform = null!;
    Held<Placement> generator;
    bool follows;
    float createdScale;

    protected PlacedVolume() => volume = new(this);

    protected override void OnCreated() => volume.Prepare();

    /// <param name="follows">The volume moves, turns and grows with its spawner from now on.</param>
    protected void Place(Placement spawner, ColliderCreateTransform place, float scale, bool follows)
    {
        generator = spawner.Hold();
        relTransform = place;
        createdScale = scale;
        this.follows = follows;
        PlaceBy(spawner);
    }

    protected void PlaceBy(Placement spawner)
    {
        relTransform.Calc(Placement, spawner, skillUseData);
        Placement.LocalScale = (follows ? spawner.LocalScale : Vector3.One) * createdScale;
    }

    protected bool Follows(Placement spawner) => follows && generator.OrNone() == spawner;

    /// <summary>Follows the spawner, if the volume does so at all; false once that spawner has gone.</summary>
    protected bool _UpdateTranformToParent()
    {
        if (!follows) return true;
        if (generator.OrNone() is not { Object.IsActive: true } spawner) return false;
        PlaceBy(spawner);
        return true;
    }
}
