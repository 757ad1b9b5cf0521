namespace Velmora.Battle;

/// <summary>
/// A mark on the ground that fills up until its danger comes. Marks are pooled; whoever spawns one removes it.
/// </summary>
public abstract class ProjectileIndicatorBase : Component
{
    /// <summary>
    /// The mark's colours for attacks by foes and by the player's
    /// side. Red means "leave this ground", so his own look different.
    /// </summary>
    [Authored] public Colour foeColour, friendColour;

    /// <summary>The parts of the mark that lie on the ground.</summary>
    public List<GroundMark> marks { get; private set; } = [];

    protected override void OnCreated() => marks = Object.GetAllBelow<GroundMark>();

    /// <summary>Takes the mark from its pool for this unit, still hidden.</summary>
    public void SetOwner(Entity owner)
    {
        var colour = owner.team == Entity.PLAYER_TEAM_NUMBER ? friendColour : foeColour;
        foreach (var mark in marks) mark.Set("_Color", colour);
        HideFrom(0);
    }

    /// <summary>Shows the step as it would fire now, so that the mark never promises safe ground that is not.</summary>
    public void UpdateTime(IWarnedStep step, BattleTimeScriptExcuter script)
    {
        var warning = step.Warning;
        float time = script.time;
        if (warning.IsShownAt(time)) Show(step, script.transform, script.skillUseData, warning.FillAt(time));
        else HideFrom(0);
    }

    protected abstract void Show(IWarnedStep step, Placement generator, SkillUseData use, float fill);

    protected void HideFrom(int first)
    {
        for (int i = first; i < marks.Count; i++) marks[i].Enabled = false;
    }

    public void Remove() => Object.Recycle();
}
