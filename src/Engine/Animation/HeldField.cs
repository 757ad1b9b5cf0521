/*
 * Lends a field of a scene object to property clips and gives it back afterwards. Find resolves a
 * track to a holder for numbers or for references, but the field is first read in Begin. Begin
 * must come before Write, since it sets the value that Write starts from or compares with. Release
 * then puts the original back.
 */
using System.Numerics;

namespace Velmora.Engine;

/// <summary>An animated field, with its original value for restoring it.</summary>
abstract class HeldField(FieldTrack first)
{
    public string On => first.On;
    public string Field => first.Field;

    /// <summary>The clip that animates the field now; null while none does.</summary>
    public PropertyClip? Writer { get; private set; }

    /// <param name="flows">The track starts from the field's present value.</param>
    public void Begin(PropertyClip clip, FieldTrack track, bool flows)
    {
        // Only the first clip stores the original. When another takes over without a Release
        // between, the field holds an animated value, which must not replace it.
        if (Writer is null) Remember();
        Writer = clip;
        Start(track, flows);
    }

    /// <summary>Restores the original value.</summary>
    public void Release()
    {
        // A second Release would overwrite what code has set since the first.
        if (Writer is null) return;
        Writer = null;
        Restore();
    }

    public abstract void Write(FieldTrack track, float time);
    protected abstract void Start(FieldTrack track, bool flows);
    protected abstract void Remember();
    protected abstract void Restore();

    public static bool Exists(SceneObject root, FieldTrack track) => Look(root, track) is not null;

    /// <summary>The field that a track names; null and a logged error when there is none.</summary>
    public static HeldField? Find(SceneObject root, FieldTrack track)
    {
        var found = Look(root, track);
        if (found is null) Log.Error($"A clip moves {track.Field} of \"{track.On}\", which does not exist", root);
        return found;
    }

    static HeldField? Look(SceneObject root, FieldTrack track)
    {
        if ((track.On == "" ? root : root.Find(track.On)) is not { } target) return null;
        if (FieldTarget.Numbers(target, track.Field) is var (owner, numbers))
            return new HeldNumbers(track, owner, numbers);
        if (FieldTarget.Reference(target, track.Field) is var (holder, reference))
            return new HeldReference(track, holder, reference);
        return null;
    }

    sealed class HeldNumbers(FieldTrack track, object owner, FieldAccess<Vector4> access) : HeldField(track)
    {
        Vector4 before, start;

        protected override void Remember() => before = access.Read(owner);
        protected override void Restore() => access.Write(owner, before);

        /// <summary>
        /// If the field holds 5 and the first key is 2, the start is 5 when flows is true,
        /// otherwise 2. A track without keys has only the present value to start from.
        /// </summary>
        protected override void Start(FieldTrack track, bool flows) =>
            start = flows || track.Keys.Count == 0 ? access.Read(owner) : track.Keys[0].value.Numbers;

        public override void Write(FieldTrack track, float time) =>
            access.Write(owner, track.At(time, start, access.Jumps));
    }

    sealed class HeldReference(FieldTrack track, object owner, FieldAccess<object?> access) : HeldField(track)
    {
        object? before, shown;

        protected override void Remember() => shown = before = access.Read(owner);
        protected override void Restore() => access.Write(owner, before);
        protected override void Start(FieldTrack track, bool flows) { }

        public override void Write(FieldTrack track, float time)
        {
            var asset = track.AssetAt(time);
            // Writes only when the asset changes, so a value that code sets meanwhile stays until
            // the track reaches another asset.
            if (ReferenceEquals(asset, shown)) return;
            access.Write(owner, shown = asset);
        }
    }
}
