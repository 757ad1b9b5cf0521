namespace Velmora.Engine;

/// <summary>Something without a fixed shape that is drawn anew in each picture: particles, trails, lines.</summary>
public abstract class EffectRenderer : Component
{
    internal static readonly Roster<EffectRenderer> All = new(static (e, slot) => e.slot = slot);
    int slot;

    /// <summary>Moves on by a frame.</summary>
    protected internal virtual void Advance() { }

    /// <summary>Adds its triangles, if there are any.</summary>
    protected internal abstract void Draw(EffectMesh mesh);

    protected internal override void OnEnabled() => All.Join(this);
    protected internal override void OnDisabled() => All.Leave(slot);
}
