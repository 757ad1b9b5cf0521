using System.Runtime.InteropServices;

namespace Velmora.Battle;

/// <summary>
/// Shows each change of health as a floating number, and keeps the numbers readable however many hits land.
/// Its canvas stands in the world, stretched over the camera's view, so that health bars are drawn over it.
/// </summary>
public sealed class DamageTextController : Component
{
    const string Template = "GameCommon/DamageText/DamageTextController";

    [Authored] public Canvas canvas = null!;
    [Authored] public DamageTextParent damageTextTemplate = null!;
    [Authored] public HurtScreenEdge hurtEdge = null!;

    [Authored] public DamageTextLook plain = new(), backAttack = new(), critical = new(), onHero = new(), heal = new();

    /// <summary>Hits of one kind on one unit within this many seconds show as one sum.</summary>
    [Authored] public float sumTime = 0.1f;

    /// <summary>The most numbers on one unit, and in all. Beyond that the oldest one goes.</summary>
    [Authored] public int mostOnUnit = 3, mostAtOnce = 40;

    readonly Stack<DamageTextParent> pool = [];
    readonly List<DamageTextParent> active = [];
    float side = 1;

    /// <summary>The numbers that are in the picture, the oldest first.</summary>
    public IReadOnlyList<DamageTextParent> Active => active;

    /// <summary>The controller; none before the first battle.</summary>
    public static DamageTextController? Instance { get => field.OrNone(); private set; }

    /// <summary>Makes the controller. It is kept from stage to stage, since its numbers are costly to make.</summary>
    public static void CreateIfMissing()
    {
        if (Instance is null && ResourceManager.LoadOrCache<SceneObject>(Template, false) is { } template)
            Scenes.Keep(template.Copy());
    }

    protected override void OnCreated()
    {
        Instance = this;
        active.Capacity = mostAtOnce;
        for (int i = 0; i < mostAtOnce; i++)
        {
            var number = damageTextTemplate.Object.CopyAsleep(canvas.Object).Get<DamageTextParent>()!;
            number.WarmUp();
            pool.Push(number);
        }
    }

    // Not in a frame hook: the camera must have moved first.
    protected override void OnEnabled() => Canvases.AboutToDraw += PlaceAll;

    protected override void OnDisabled() => Canvases.AboutToDraw -= PlaceAll;

    public void CreateDamageText(int damage, in HitResult hitResult, Entity victim)
    {
        if (!Velmora_Options.data.damageText) return;
        var look = LookOf(hitResult, victim);
        int onVictim = 0;
        for (int i = active.Count - 1; i >= 0; i--)
        {
            var number = active[i];
            if (number.VictimUid != victim.uid) continue;
            if (number.Look == look && number.accTime < sumTime)
            {
                number.SetText((int)Math.Min(int.MaxValue, (long)number.Value + damage));
                return;
            }
            if (++onVictim >= mostOnUnit) Despawn(i);
        }
        Spawn().Begin(victim, look, damage, side = -side);
    }

    DamageTextLook LookOf(in HitResult hit, Entity victim) =>
        !hit.IsDamage ? heal
        : victim.HasController ? onHero
        : hit.bCritical ? critical
        : hit.backAttack ? backAttack
        : plain;

    DamageTextParent Spawn()
    {
        // What happens to the hero is never dropped for a number on a foe.
        if (pool.Count == 0) Despawn(active is [var oldest, _, ..] && oldest.Look == onHero ? 1 : 0);
        var number = pool.Pop();
        number.Object.MoveToLast();
        active.Add(number);
        return number;
    }

    public void Clear()
    {
        while (active.Count > 0) Despawn(active.Count - 1);
    }

    void Despawn(int index)
    {
        active[index].Object.Active = false;
        pool.Push(active[index]);
        active.RemoveAt(index);
    }

    protected override void OnFrame()
    {
        for (int i = active.Count - 1; i >= 0; i--)
        {
            active[i].UpdateCustom(Clock.FrameTime);
            if (active[i].IsOver) Despawn(i);
        }
    }

    void PlaceAll()
    {
        if (active.Count == 0 || Camera.Main is not { } camera) return;
        CoverViewOf(camera);
        var numbers = CollectionsMarshal.AsSpan(active);
        for (int i = numbers.Length - 1; i >= 0; i--) numbers[i].Place(camera, canvas.Size, numbers[(i + 1)..]);

        if (BattleScene.Instance?.myUnit is not { IsDead: false } hero) return;
        var heroPlace = hero.PlaceInView(camera, hero.radius, air: 0);
        foreach (var number in numbers) number.LetThrough(heroPlace, canvas.Size);
    }

    void CoverViewOf(Camera camera)
    {
        float depth = (camera.near + camera.far) / 2;
        var middle = camera.ViewToWorld(new(0.5f, 0.5f, depth));
        var across = 2 * (camera.ViewToWorld(new(1, 0.5f, depth)) - middle);
        var up = 2 * (camera.ViewToWorld(new(0.5f, 1, depth)) - middle);
        canvas.Placement.Place(middle, Angles.Looking(Vector3.Cross(across, up), up));
        canvas.Placement.LocalScale = new(across.Length() / canvas.Size.X, up.Length() / canvas.Size.Y, 1);
    }
}
