using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>How the hero of the practice scene is steered. All but the first are prototypes.</summary>
public enum ControlScheme { Standard, SideView, Formation, RightClick, TwinStick, SideScroller, CameraRelative }

/// <summary>Puts each new hero of the range into the player's hand, by the chosen scheme.</summary>
public sealed class RangeControls : Component
{
    /// <summary>The side-scroller's strip ends just inside the stage's hedges.</summary>
    const float StripHalfWidth = 4.8f;

    /// <summary>In the formation, each further unit stands this far behind and beside the one before.</summary>
    const float FormationGap = 1.2f;

    [Authored] public Velmora_Joystick stick = null!;
    [Authored] public RangeSkillBar skillBar = null!;
    [Authored] public SKActionInputManager sideView = null!;
    [Authored] public SkyreachInputManager formation = null!;

    Unit? hero;

    public ControlScheme Scheme
    {
        get;
        set
        {
            field = value;
            if (hero) Bind(hero);
        }
    }

    protected override void OnCreated() => Scenes.Find<BattleRange>()?.HeroAdded += Bind;

    protected override void OnFrame()
    {
        if (Scheme == ControlScheme.Formation) EnlistPlayersUnits();
    }

    void Bind(Unit unit)
    {
        hero = unit;
        if (unit.Object.Get<EnityController_VorrinStyle>() is not { } standard) return;
        bool isStandard = Scheme == ControlScheme.Standard;
        standard.Enabled = isStandard;
        stick.Init(standard);
        if (!isStandard) stick.Hide();
        skillBar.Bind(unit, standard, Scheme == ControlScheme.Formation ? formation : null);

        unit.Object.Get<PrototypeController>()?.DestroyNow();
        unit.moveBehaviour.Cancel();
        AddPrototype(unit.Object);
        sideView.SetVisible(Scheme == ControlScheme.SideView);
        formation.SetVisible(Scheme == ControlScheme.Formation);

        // The other control schemes decide by themselves when the hero strikes.
        bool strikesByHimself = Scheme is ControlScheme.Standard or ControlScheme.Formation or ControlScheme.RightClick;
        unit.Object.Get<EnityController_SimpleAI>()?.Enabled = strikesByHimself;
    }

    void AddPrototype(SceneObject unit)
    {
        switch (Scheme)
        {
            case ControlScheme.SideView: sideView.controller = unit.Add<SideViewUnitController>(); break;
            case ControlScheme.RightClick: unit.Add<EnityController_SkyreachStyle>(); break;
            case ControlScheme.TwinStick: unit.Add<EnityController_MoravelStyle>(); break;
            case ControlScheme.SideScroller: unit.Add<BladesongController>().boundX = StripHalfWidth; break;
            case ControlScheme.CameraRelative: unit.Add<ThornbackInputController>(); break;
        }
    }

    /// <summary>Pets and summons join the hero's group as they come.</summary>
    void EnlistPlayersUnits()
    {
        foreach (var entity in Entity.activeEntities)
        {
            if (entity is not Unit { team: Entity.PLAYER_TEAM_NUMBER } unit) continue;
            if (formation.myControlUnit.Contains(unit)) continue;
            int rank = formation.myControlUnit.Count;
            formation.myControlUnit.Add(unit);

            var place = formation.formationRoot.FindChildByName(unit.Name)
                ?? new SceneObject(unit.Name, formation.formationRoot);
            place.Placement.LocalPosition =
                new Vector3(rank % 2 == 0 ? -1 : 1, 0, -1) * ((rank + 1) / 2 * FormationGap);
        }
    }
}
