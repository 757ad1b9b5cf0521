using Velmora.Battle;

namespace Velmora.Stage;

/// <summary>Gives every unit but pets a pooled health bar.</summary>
public sealed class UI_Battle_Canvas : Component
{
    [Authored] public UI_Battle_HPBar templateHPBar = null!;

    /// <summary>The template of the bar for the player's team; none = it has the same as the others.</summary>
    [Authored] public UI_Battle_HPBar? templateMyTeam;

    /// <summary>Bars hide a while after the last change of health. If not, they always stay.</summary>
    [Authored] public bool autoHide = true;

    /// <summary>Bars show their unit's name.</summary>
    [Authored] public bool showName;

    /// <summary>Units from each unit to its bar. The height of the unit's head takes the place of y.</summary>
    [Authored] public Vector3 offset;

    /// <summary>The bars in use, by the ids of their units.</summary>
    readonly Dictionary<long, UI_Battle_HPBar> listUnit = new(capacity: 64);

    Canvas canvas = null!;

    public static UI_Battle_Canvas? Instance { get => field.OrNone(); private set; }

    /// <summary>The matrix that leads from the world to the view in this frame, worked out once for all bars.</summary>
    internal Matrix4x4 WorldToClip
    {
        get
        {
            if (viewFrame != Clock.Frame)
            {
                field = Camera.Main?.ToClip ?? field;
                viewFrame = Clock.Frame;
            }
            return field;
        }
    } = Matrix4x4.Identity;

    int viewFrame = -1;

    /// <summary>The canvas on which the bars lie; none when they stand in the world.</summary>
    internal Canvas? canvas2D => canvas.InWorld ? null : canvas;

    protected override void OnCreated()
    {
        Instance = this;
        canvas = Object.Get<Canvas>() ?? throw new InvalidOperationException("Health bars need a Canvas");
        Restart();
    }

    /// <summary>Drops all bars, and gives new ones to the units that are there now.</summary>
    public void Restart()
    {
        foreach (var bar in listUnit.Values) bar.Object.Recycle();
        listUnit.Clear();
        foreach (var entity in Entity.activeEntities)
            if (entity is Unit { bInit: true } unit) AddUnit(unit);
    }

    public void AddUnit(Unit unit)
    {
        if (unit.entityType == EntityType.ePet || listUnit.ContainsKey(unit.uid)) return;
        var template = unit.team == Entity.PLAYER_TEAM_NUMBER ? templateMyTeam ?? templateHPBar : templateHPBar;
        var bar = listUnit[unit.uid] = template.Spawn(Object);
        bar.SetUnit(unit, this);

        // The hero's bar lies above all others.
        if (!unit.HasController) bar.Object.MoveToFirst();
    }

    public UI_Battle_HPBar? BarOf(Unit unit) => listUnit.GetValueOrDefault(unit.uid);

    internal void RemoveBar(long unitID)
    {
        if (listUnit.Remove(unitID, out var bar)) bar.Object.Recycle();
    }
}
