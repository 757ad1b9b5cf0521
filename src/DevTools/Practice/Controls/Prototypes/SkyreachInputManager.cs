using Velmora.Battle;

namespace Velmora.Practice;

/// <summary>
/// Commands a group with the mouse: a drag moves it into formation, with left Alt held one unit of it;
/// a right click picks its enemy; a skill is chosen first and then placed by a click.
/// </summary>
public sealed partial class SkyreachInputManager : MonoSingleton<SkyreachInputManager>
{
    sealed record SkillCommand(Unit owner, BattleSkillAsset skillAsset)
    {
        /// <summary>The left button has gone down to place the chosen skill: letting go uses it.</summary>
        public bool mousedown;
    }

    /// <summary>The arrow and the circle that show where the chosen skill would go.</summary>
    [Authored] public SceneObject templateArrowGuide = null!, templateCircleGuide = null!;

    /// <summary>The group that the player commands. The first unit decides who counts as an enemy.</summary>
    public readonly List<Unit> myControlUnit = [];

    SkillCommand? currentSkill;
    AimGuides indicator = null!;

    static bool IsPressedOnField => Input.PointerPressed && !Gestures.ElementAt(Input.PointerPosition);

    protected override void OnEnabled() => indicator = new(templateArrowGuide, templateCircleGuide);

    protected override void OnDisabled()
    {
        currentSkill = null;
        forceMove = null;
        indicator.Destroy();
    }

    protected override void OnFrame()
    {
        myControlUnit.RemoveAll(static unit => !unit);
        UpdateSkillCommand();
        var command = Entity.IsActiveEntity(currentSkill?.owner) ? currentSkill : null;
        if (command is not null && BattleMap.GetMouseGroundPosition(out var aim))
            indicator.Show(command.skillAsset.skill.input.IndicatorType, command.owner.Position, aim);
        else indicator.HideGuide();
    }

    /// <summary>The skill's button was clicked. A second click takes the command back.</summary>
    public void Command(Unit unit, BattleSkillAsset skill)
    {
        forceMove = null;
        bool isSame = currentSkill is { } pending && pending.owner == unit && pending.skillAsset == skill;
        currentSkill = isSame ? null : new(unit, skill);
        if (!isSame) UpdateSkillCommand();
    }

    /// <summary>The skill is dragged from its button: it is used where the mouse lets go.</summary>
    public void CommandByDrag(Unit unit, BattleSkillAsset skill)
    {
        forceMove = null;
        if (currentSkill?.skillAsset == skill) return;
        currentSkill = new(unit, skill) { mousedown = true };
        UpdateSkillCommand();
    }

    public void CancelCommand() => currentSkill = null;

    void UpdateSkillCommand()
    {
        if (currentSkill is not { } command)
        {
            if (Input.IsPressed(Key.MouseRight)) Retarget();
            UpdateGroupMove();
        }
        else if (command.skillAsset.skill.input.inputType == SkillUseInputInfo.InputType.None)
            Use(command, command.owner.target, command.owner.Position);
        else if (IsPressedOnField) command.mousedown = true;
        else if (command.mousedown && Input.PointerReleased)
        {
            UseAtMouse(command);
            currentSkill = null;
        }
    }

    static void UseAtMouse(SkillCommand command)
    {
        if (command.skillAsset.skill.input.inputType == SkillUseInputInfo.InputType.Entity)
        {
            if (EnemyUnderMouse(command.owner) is { } enemy) Use(command, enemy, enemy.Position);
        }
        else if (BattleMap.GetMouseGroundPosition(out var point)) Use(command, command.owner.target, point);
    }

    static void Use(SkillCommand command, Entity? target, Vector3 point)
    {
        command.owner.skillManager.ExcuteSkill(command.skillAsset, target, point);
        command.owner.target = null;
    }

    void Retarget()
    {
        if (myControlUnit is not [var first, ..] || EnemyUnderMouse(first) is not { } enemy) return;
        foreach (var unit in myControlUnit) unit.target = enemy;
    }

    static Entity? EnemyUnderMouse(Unit of) =>
        UnitPicker.PickEntity(Input.PointerPosition, unit => unit.team != of.team);
}
