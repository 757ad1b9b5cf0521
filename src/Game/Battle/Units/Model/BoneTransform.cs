namespace Velmora.Battle;

/// <summary>On a unit's model: its bones, its body collider, and the way from a touched body to the unit.</summary>
public sealed class BoneTransform : Component
{
    /// <summary>Up to UpperChest these are the animator's human bones; LastBone is the model's root.</summary>
    public enum BoneType
    {
        Hips, LeftUpperLeg, RightUpperLeg, LeftLowerLeg, RightLowerLeg, LeftFoot, RightFoot, Spine, Chest, Neck, Head,
        LeftShoulder, RightShoulder, LeftUpperArm, RightUpperArm, LeftLowerArm, RightLowerArm, LeftHand, RightHand,
        LeftToes, RightToes, LeftEye, RightEye, Jaw, UpperChest = 54, LastBone, eWeapon,
    }

    [ContentKind]
    public sealed class BoneData
    {
        [Authored] public BoneType BoneID;
        [Authored] public Placement boneTran = null!;
    }

    /// <summary>Bones that the skeleton lacks: the weapon, or the chest of a figure that is not humanoid.</summary>
    [Authored] public List<BoneData> listBones = [];

    /// <summary>The size of the unit's shadow on the ground.</summary>
    [Authored] public float shadowScale = 2.5f;

    const int EffectsOnABone = 8;

    readonly Dictionary<BoneType, Placement> foundBones = new(capacity: 7);
    List<ModelRenderer> listMeshes = [];
    float initHeight, figureHeight;

    /// <summary>The unit whose model this is; none outside a battle, as in the lobby.</summary>
    public Entity? owner { get; private set; }

    public Animator? kAnimator { get; private set; }
    public CapsuleCollider? entityCollider { get; private set; }
    public Vector3 initLocalPos { get; private set; }
    public Vector3 initLocalScale { get; private set; }

    public bool IsEnableCollision => entityCollider is { Enabled: true };

    /// <summary>The radius of the body as it is drawn, in the world.</summary>
    public float BodyRadius => (entityCollider?.Radius ?? 0) * Placement.LocalScale.X;
    public float BodyHeight => initHeight * Placement.LocalScale.Y;

    /// <summary>The height of the drawn figure in the world, with its ears and hat.</summary>
    public float FigureHeight => figureHeight * Placement.LocalScale.Y;

    /// <summary>The unit whose body this collider is.</summary>
    public static Entity? OwnerOf(Collider body) => body.Object.Get<BoneTransform>()?.owner;

    public void Init(Entity unit)
    {
        owner = unit;
        Object.Layer = unit.HasController ? NameToLayer.Player : NameToLayer.Monster;
        kAnimator = Object.Get<Animator>();
        entityCollider = Object.Get<CapsuleCollider>();
        listMeshes = Object.GetAllBelow<ModelRenderer>();
        initLocalPos = Placement.LocalPosition;
        initLocalScale = Placement.LocalScale;
        initHeight = entityCollider?.Height ?? 0;
        figureHeight = Object.Get<ModelRenderer>()?.Part?.Box.High.Y ?? initHeight;

        // Shots aim at the chest, and effects hang on all three. Looking the bones up now makes no garbage in the
        // fight.
        ReadOnlySpan<BoneType> used = [BoneType.Chest, BoneType.eWeapon, BoneType.LastBone];
        foreach (var bone in used) GetBoneTransform(bone).Object.MakeRoomForChildren(EffectsOnABone);
    }

    // ---- bones ----

    /// <summary>The place of a bone. The model's root stands in for one that the skeleton lacks.</summary>
    public Placement GetBoneTransform(BoneType bone)
    {
        if (!foundBones.TryGetValue(bone, out var found)) foundBones[bone] = found = FindBone(bone) ?? Placement;
        return found;
    }

    public bool IsValidBone(BoneType bone) => FindBone(bone) is not null;

    Placement? FindBone(BoneType bone) =>
        kAnimator?.HumanBone((int)bone)
        ?? FindListed(bone)
        ?? (bone == BoneType.eWeapon ? kAnimator?.Bone("weapon") : null);

    Placement? FindListed(BoneType bone)
    {
        foreach (var listed in listBones)
            if (listed.BoneID == bone) return listed.boneTran;
        return null;
    }

    // ---- the model ----

    /// <summary>Shows or hides the renderers only. The animator runs on, or nothing would show them again.</summary>
    public void SetVisible(bool IsVisible)
    {
        foreach (var mesh in listMeshes) mesh.Enabled = IsVisible;
    }

    public void SetEnableCollider(bool enable) => entityCollider?.Enabled = enable;

    public void ResetPose()
    {
        Placement.LocalPosition = initLocalPos;
        Placement.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// Scales the model. Its collider keeps its height in the world, so that shots don't fly over a shrunken unit.
    /// </summary>
    public void SetScale(float factor)
    {
        Placement.LocalScale = initLocalScale * factor;
        if (!entityCollider || factor <= 0) return;
        entityCollider.Height = initHeight / factor;
        float middle = entityCollider.Height / 2 - initLocalPos.Y / Placement.LocalScale.Y;
        entityCollider.Centre = entityCollider.Centre with { Y = middle };
    }

    /// <summary>Gives a copy of this model the size, place and visibility with which this one began.</summary>
    public void RestoreCopy(BoneTransform copy)
    {
        copy.Placement.LocalPosition = initLocalPos;
        copy.Placement.LocalScale = initLocalScale;
        foreach (var mesh in copy.Object.GetAllBelow<ModelRenderer>(inactiveToo: true)) mesh.Enabled = true;
        if (copy.Object.Get<CapsuleCollider>() is { } body)
        {
            body.Height = initHeight;
            body.Enabled = true;
        }
    }

    /// <summary>The local scale at which an effect of size 1 on this model is as wide as the unit.</summary>
    public float CalcNormalizedScale(float scale, float entityRadius) =>
        Placement.LocalScale.X is > 0 and var own ? 2 * entityRadius * scale / own : scale;
}
