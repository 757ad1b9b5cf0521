namespace Velmora.Battle;

/// <summary>The dark disc below a unit's feet. It stays on the ground when the unit is in the air.</summary>
public sealed class Shadow2D : Component
{
    public const float SmallestSize = 2.5f;

    const float HalfWidthPerSize = 0.26f;
    const string Template = "GameCommon/MasterPrefab/UnitShadow2D";

    [Authored] public GroundMark shadowRoot = null!;

    /// <summary>The levels of picture quality at which the shadow shows, 0 being the lowest.</summary>
    [Authored] public List<int> showQualityLevels = [0, 1, 2];

    float size = SmallestSize;

    /// <summary>The shadow that the unit's template brings, or else a new one.</summary>
    public static Shadow2D? Of(SceneObject unit) =>
        unit.GetBelow<Shadow2D>(inactiveToo: true) ?? CreateSpawnEffect(unit);

    static Shadow2D? CreateSpawnEffect(SceneObject unit) =>
        ResourceManager.LoadOrCache<SceneObject>(Template, true)?.Copy(unit).Get<Shadow2D>();

    public void Initialize(float value)
    {
        size = Math.Max(value, SmallestSize);
        Fit(1);
        Show(true);
    }

    /// <summary>Follows the scale of the unit's model.</summary>
    public void Fit(float modelScale) => shadowRoot.halfWidth = size * HalfWidthPerSize * modelScale;

    public void Show(bool isVisible) => shadowRoot.Enabled = isVisible && showQualityLevels.Contains(Quality.Level);
}
