using Velmora.Account;
using Velmora.Data;

namespace Velmora.Ui;

/// <summary>
/// A hero or pet shown inside a window. A drag turns it, a tap plays a pose. A hero of the account follows its costume
/// changes.
/// </summary>
public sealed class LobbyEntity : ModelPicture, IPressed, IDragged
{
    /// <summary>The animator states that taps play in turn; those that the figure lacks are left out.</summary>
    [Authored] public List<string> listLobbyAnimation = [];

    /// <summary>The object on which the figure stands, and which turns with it; none = it stands on nothing.</summary>
    [Authored] public SceneObject? stand;

    /// <summary>A drag turns the figure.</summary>
    [Authored] public bool EnableRotate = true;

    /// <summary>
    /// Pixels that a finger may move sideways for its press to count
    /// as a tap. Beyond them each pixel turns the figure by a degree.
    /// </summary>
    [Authored] public float stillPixels = 5;

    const string PosesLayer = "Lobby Layer", BattleLayer = "Base Layer";
    const float PetYaw = 30;

    readonly ZDataFlagChecker dcEquip = new(-1);
    SceneObject? objectAvatar;
    Animator? charAnimator;
    int lobbyLayer = -1;
    bool layersAreOwn, drag;
    float? lastPointX;
    (Vector3 Centre, float Radius, float Height) body;

    /// <summary>The hero whose costume the figure follows; none for a preview.</summary>
    public UnitInfo? unitInfo { get; private set; }
    public EHeroType eHeroType { get; private set; }
    public AvatarInfo? avatarInfo { get; private set; }
    public PetInfo? petInfo { get; private set; }

    // ---- whom it shows ----

    public void Init(DB_Character charData)
    {
        unitInfo = charData.unitInfo;
        eHeroType = charData.characterType;
        LoadAvatar(charData);
    }

    /// <summary>Shows a hero in the costume that he wears now.</summary>
    public void LoadAvatar(DB_Character charData)
    {
        var worn = GameDataManager.Instance.data.inventory.GetAvatar(charData);
        if (worn is not null && worn.ID != avatarInfo?.ID) LoadAvatar(worn);
    }

    public void LoadAvatar(AvatarInfo info)
    {
        avatarInfo = info;
        if (!Place(info.LoadAsset())) return;
        objectAvatar!.ChangeLayerAll(Object.Layer);
        PlayAnim();
    }

    /// <summary>Shows a pet, which stands still until <see cref="PlayAnim"/> is called.</summary>
    public void LoadPet(PetInfo info)
    {
        petInfo = info;
        if (!Place(info.LoadModel())) return;
        objectAvatar!.Placement.LocalRotation = Angles.FromYaw(PetYaw);
        objectAvatar.Placement.LocalScale = new(info.Scale);
    }

    bool Place(SceneObject? template)
    {
        RemoveModel();
        objectAvatar = template.Spawn(stand ?? Object);
        charAnimator = objectAvatar?.Get<Animator>();
        charAnimator?.realTime = true;
        _ChangeAnimLayer();
        ResetCollider();
        return objectAvatar is not null;
    }

    /// <summary>
    /// Destroys the model. It can't return to a pool: its collider, layer
    /// and layer weights were changed, and battles use the same template.
    /// </summary>
    void RemoveModel()
    {
        if (!objectAvatar) return;
        objectAvatar.Active = false;
        objectAvatar.Destroy();
    }

    // ---- what it does ----

    public void PlayAnim()
    {
        if (charAnimator.OrNone() is not { } animator || listLobbyAnimation.Count == 0) return;
        if (!layersAreOwn) _ChangeAnimLayer();
        int layer = Math.Max(0, lobbyLayer);
        var poses = listLobbyAnimation.FindAll(pose => animator.HasState(pose, layer));
        if (poses.Count > 0) animator.Play(poses[Chance.Between(0, poses.Count)], layer);
    }

    /// <summary>Switches the animator from its battle layer to the layer with the lobby poses.</summary>
    void _ChangeAnimLayer()
    {
        if (charAnimator.OrNone() is not { } animator) return;
        int poses = animator.LayerIndex(PosesLayer);
        int battle = animator.LayerIndex(BattleLayer);
        layersAreOwn = true;
        lobbyLayer = poses > 0 ? poses : battle;
        if (poses <= 0) return;
        animator.SetWeight(battle, 0);
        animator.SetWeight(poses, 1);
    }

    public void Rotation(float eulerY) => (stand ?? Object).Placement.LocalRotation = Angles.FromYaw(eulerY);

    /// <summary>Sets the layer weights again, which the animator has lost while it was inactive.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        layersAreOwn = false;
    }

    protected override void OnFrame()
    {
        if (!layersAreOwn) _ChangeAnimLayer();
        var account = GameDataManager.Instance.data;
        if (unitInfo is null || avatarInfo is null || !dcEquip.Check(account.inventory.dfItem)) return;
        if (account.account.character.FindByHeroType(unitInfo.HeroType) is { } hero) LoadAvatar(hero);
    }

    // ---- the finger ----

    /// <summary>Takes the figure's capsule collider as the area for clicks.</summary>
    public void ResetCollider()
    {
        if (objectAvatar?.Get<CapsuleCollider>() is not { } capsule) return;
        SetCollider(capsule.Centre, capsule.Radius, capsule.Height);
        capsule.Enabled = false;
    }

    public void SetCollider(Vector3 center, float radius, float height) => body = (center, radius, height);

    public override bool Covers(Vector2 point)
    {
        float half = MathF.Max(0, body.Height / 2 - body.Radius);
        var away = point / unit - new Vector2(body.Centre.X, body.Centre.Y);
        return (away with { Y = MathF.Max(0, MathF.Abs(away.Y) - half) }).Length() <= body.Radius;
    }

    void IPressed.OnPressed(PointerData data) { }
    void IPressed.OnCancelled(PointerData data) { }

    void IPressed.OnReleased(PointerData data)
    {
        if (!drag) PlayAnim();
    }

    void IDragged.OnDragged(PointerData data)
    {
        if (!EnableRotate) return;
        float way = (lastPointX ?? data.PressPosition.X) - data.Position.X;
        if (!drag && MathF.Abs(way) <= stillPixels) return;
        lastPointX = data.Position.X;
        Rotation((stand ?? Object).Placement.LocalAngles.Y + way);
        drag = true;
    }

    void IDragged.OnDragEnded(PointerData data) => StopTurning();
    void IDragged.OnDragCancelled(PointerData data) => StopTurning();

    void StopTurning()
    {
        drag = false;
        lastPointX = null;
    }
}
