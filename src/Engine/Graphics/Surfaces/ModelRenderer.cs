using System.Numerics;

namespace Velmora.Engine;

/// <summary>Shows one part of a model: a figure in one of its skins, or a piece.</summary>
public sealed class ModelRenderer : Renderer
{
    internal static readonly Roster<ModelRenderer> All = new(static (r, slot) => r.slot = slot);
    int slot;

    /// <summary>The picture inside a window that shows the model, in place of the world's cameras.</summary>
    ModelPicture? window;

    [Authored] public ModelData? model;

    /// <summary>
    /// The part of the model that is shown: a skin of a figure, as
    /// in "hare", or the name of a piece; empty = the main part.
    /// </summary>
    [Authored] public string skin = "";

    /// <summary>
    /// The colours that are used instead of the material's, as for
    /// foes that look different in each world; none = the material's.
    /// </summary>
    [Authored] public Texture? palette;

    /// <summary>The model also shows, faintly, where the stage hides it.</summary>
    [Authored] public bool showsThrough;

    /// <summary>Moves and stretches the picture in its object's space. Colliders, bones and children stay.</summary>
    public Vector3 DrawnShift { get; set; }
    public Vector3 DrawnStretch { get; set; } = Vector3.One;

    internal Matrix4x4 DrawnToWorld =>
        (Matrix4x4.CreateScale(DrawnStretch) with { Translation = DrawnShift }) * Placement.ToWorld;

    internal Texture? Palette => palette.OrNone() ?? material.OrNone()?.texture.OrNone();

    /// <summary>The skinning matrices; empty when no animator moves the figure.</summary>
    internal ReadOnlySpan<Matrix4x4> Bones => (animator ??= FindAnimator()) is { } mover ? mover.SkinBones() : default;

    /// <summary>Units by which the mesh is taken to reach beyond its joints.</summary>
    const float Flesh = 0.35f;

    /// <summary>The sphere around the model in the world, in the current pose.</summary>
    internal (Vector3 Centre, float Radius) Ball(ModelPart part)
    {
        var (low, high) = part.Box;
        var bones = Bones;
        if (!bones.IsEmpty)
        {
            var joints = model!.Skeleton!.Joints;
            low = new(float.MaxValue);
            high = new(float.MinValue);
            for (int i = 0; i < bones.Length; i++)
            {
                var joint = Vector3.Transform(joints[i], bones[i]);
                low = Vector3.Min(low, joint);
                high = Vector3.Max(high, joint);
            }
            low -= new Vector3(Flesh);
            high += new Vector3(Flesh);
        }
        var scale = Placement.EffectiveScale;
        float radius = Vector3.Distance(low, high) / 2 * Math.Max(scale.X, Math.Max(scale.Y, scale.Z));
        return (Vector3.Transform((low + high) / 2, Placement.ToWorld), radius);
    }

    /// <summary>
    /// Whether the model, in its present pose, stands between a point and a camera without perspective.
    /// </summary>
    public bool Hides(Vector3 point, Camera camera) =>
        Part?.Coarse.Boxes.Meets(new(point, camera.TowardViewer), Bones, DrawnToWorld) == true;

    /// <summary>Measures the model for <see cref="Hides"/>, whose first call would do it otherwise.</summary>
    public void PrepareHiding() => _ = Part?.Coarse.Boxes;

    Animator? animator;

    Animator? FindAnimator() => model.OrNone()?.Skeleton is { } own
        ? Animator.Above(Object, own, static (skeleton, wanted) => skeleton == wanted)
        : null;

    ModelData? partOf;
    string partSkin = "";
    ModelPart? part;

    /// <summary>The part of the model that is shown.</summary>
    public ModelPart? Part
    {
        get
        {
            if (!ReferenceEquals(partOf, model) || partSkin != skin)
            {
                partOf = model;
                partSkin = skin;
                part = model.OrNone()?.FindPart(skin);
            }
            return part;
        }
    }

    protected internal override void OnEnabled()
    {
        animator = null;
        if ((window = Object.GetAbove<ModelPicture>()) is null) All.Join(this); else window.Join(this);
    }

    protected internal override void OnDisabled()
    {
        if (window is null) All.Leave(slot); else window.Leave(this);
    }
}
