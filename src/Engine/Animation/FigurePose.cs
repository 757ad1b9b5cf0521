using System.Numerics;

namespace Velmora.Engine;

/// <summary>
/// The drawn pose of one figure, with layers and cross-fades blended. Computed only when it is drawn.
/// </summary>
sealed class FigurePose
{
    readonly Skeleton skeleton;
    readonly Matrix4x4[] world, skin;
    readonly BoneKey[] other;
    BoneKey[] shown, left;
    int entries, frame;

    /// <summary>Whether the running cross-fade starts from a pose that was seen. A new figure has none.</summary>
    bool flows;

    public FigurePose(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        (world, skin) = (new Matrix4x4[skeleton.Count], new Matrix4x4[skeleton.Count]);
        (shown, left, other) = (new BoneKey[skeleton.Count], new BoneKey[skeleton.Count], new BoneKey[skeleton.Count]);
        for (int i = 0; i < shown.Length; i++) shown[i] = skeleton.AtRest(i);
        Assemble();
    }

    /// <summary>The skinning matrices in model space.</summary>
    public ReadOnlySpan<Matrix4x4> Skin => skin;

    public void Update(ReadOnlySpan<LayerRun> layers)
    {
        int entered = 0;
        float remains = 0;
        foreach (var layer in layers)
        {
            entered += layer.Entries;
            if (layer.Age < layer.Blend) remains = Math.Max(remains, 1 - layer.Age / layer.Blend);
        }
        // A cross-fade starts from the pose that was last drawn, whatever has happened since.
        bool wasSeen = Clock.Frame - frame <= 2;
        if (entered != entries) (shown, left, flows) = (left, shown, true);
        flows &= wasSeen;
        entries = entered;
        frame = Clock.Frame;

        if (!Lay(layers)) return;
        if (flows && remains > 0) Blend(shown, left, remains);
        Assemble();
    }

    /// <summary>Samples and blends the layers; false when none of them has a skeletal clip.</summary>
    bool Lay(ReadOnlySpan<LayerRun> layers)
    {
        bool any = false;
        foreach (var layer in layers)
        {
            if (layer.State?.Movement is not { } movement || layer.Weight <= 0) continue;
            movement.Sample(layer.ClipTime, any ? other : shown);
            if (any) Blend(shown, other, layer.Weight);
            any = true;
        }
        return any;
    }

    static void Blend(BoneKey[] keys, BoneKey[] toward, float part)
    {
        for (int i = 0; i < keys.Length; i++) keys[i] = BoneKey.Between(keys[i], toward[i], part);
    }

    void Assemble()
    {
        var parents = skeleton.Parents;
        var joints = skeleton.Joints;
        for (int i = 0; i < shown.Length; i++)
        {
            var m = Matrix4x4.CreateFromQuaternion(shown[i].Turn);
            m.X *= shown[i].Size.X;
            m.Y *= shown[i].Size.Y;
            m.Z *= shown[i].Size.Z;
            m.Translation = shown[i].Place;
            world[i] = parents[i] < 0 ? m : m * world[parents[i]];
            skin[i] = world[i];
            skin[i].Translation = Vector3.Transform(-joints[i], world[i]);
        }
    }
}
