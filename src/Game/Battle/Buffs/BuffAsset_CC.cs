namespace Velmora.Battle;

/// <summary>
/// Crowd control: the unit drops its skill, stands still and does nothing until the last such buff ends.
/// </summary>
public sealed class BuffAsset_CC : BuffAsset_Stat, IChecked
{
    /// <summary>The animator state that the unit is put into, such as "Stun".</summary>
    [Authored] public string animation = "Stun";

    public override void ApplyAnimation(Entity myEntity)
    {
        myEntity.moveBehaviour.Cancel();
        myEntity.skillManager.ResetCurrentSkill();
        myEntity.ChangeState<EntityStateBase>(animation);
    }

    IEnumerable<string> IChecked.FindMistakes()
    {
        if (!UnitAnimatorCheck.ControlStates.Contains(animation))
            yield return $"animation: only {string.Join(" and ", UnitAnimatorCheck.ControlStates)} exist for every foe";
    }
}
