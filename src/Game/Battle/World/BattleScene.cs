namespace Velmora.Battle;

/// <summary>
/// The running battle: the templates that skills need, the player's unit, and the frame step of all projectiles.
/// Whoever stages a fight derives from it and plugs in a rule and a HUD; a battle runs without either.
/// </summary>
public partial class BattleScene : Component
{
    /// <summary>The player has come here from the lobby, so there is a run with rows of stages.</summary>
    public static bool startFromLobby => isFromLobby.Value;
    static readonly PerRun<bool> isFromLobby = new();

    /// <summary>Notes that the player has reached the lobby: all battles from now on begin there.</summary>
    public static void NoteLobby() => isFromLobby.Value = true;

    /// <summary>The camera shows a boss's entrance, and the AI rests meanwhile.</summary>
    public static bool IsBossCamTime => Instance is { ShowsBoss: true };

    /// <summary>A new hero is being presented, without a map. The scene that does so sets it.</summary>
    public static bool IsNewCharDirecting { get => heroEntrance.Value; set => heroEntrance.Value = value; }
    static readonly PerRun<bool> heroEntrance = new();

    /// <summary>The number of pickups that are still on their way. A won stage waits for them.</summary>
    public static int etcDrops => BattleHealingField.Count;

    static BattleScene? instance;

    /// <summary>The template from which every projectile is made.</summary>
    [Authored] public BattleProjectile template_BattleProjectile = null!;

    /// <summary>The buff that a pet gets each time that it moves toward its hero, to keep up with him.</summary>
    [Authored] public BuffAsset? petMoveSpeedUp;

    /// <summary>The running battle; none outside of one.</summary>
    public static BattleScene? Instance => instance.OrNone();

    /// <summary>The player's hero.</summary>
    public Unit? myUnit { get => field.OrNone(); set; }

    public IBattleRule? Rule { get; set; }
    public IBattleHud? Hud { get; set; }

    /// <summary>Set by whoever directs a boss's entrance, for as long as it lasts.</summary>
    public bool ShowsBoss { get; set; }

    protected override void OnCreated() => instance = this;

    protected override void OnFrame() => BattleProjectile.UpdateAll();

    protected override void OnLate() => SpawnedObject.RecycleEnded();

    protected override void OnDestroyed()
    {
        if (!ReferenceEquals(instance, this)) return;
        SpawnedObject.RecycleEnded();
        ClearFeedback();
        instance = null;
    }
}
