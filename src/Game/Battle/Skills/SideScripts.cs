namespace Velmora.Battle;

/// <summary>Skill scripts that run beside a unit's state, whatever the unit is doing meanwhile.</summary>
sealed class SideScripts
{
    readonly List<EntitySkillRunner> running = [];

    public void MakeRoom(int count) => running.EnsureCapacity(count);

    /// <summary>Starts the skill's script. Its steps at time 0 fire inside the event that has caused it.</summary>
    public void Start(SkillUseData use)
    {
        var runner = Reusable<EntitySkillRunner>.Take();
        running.Add(runner);
        runner.ExcuteSkill(use);
        runner.FireFirstSteps();
    }

    public void Cancel()
    {
        foreach (var runner in running) runner.Cancel(CancelReasion.eDestoryEntity);
    }

    /// <summary>Returns what <see cref="Cancel"/> has ended to its pool.</summary>
    public void Release()
    {
        foreach (var runner in running) Reusable<EntitySkillRunner>.Return(runner);
        running.Clear();
    }

    public void UpdateTime(float deltaTime)
    {
        for (int i = running.Count - 1; i >= 0; i--)
        {
            var runner = running[i];
            runner.UpdateTime(deltaTime);
            if (!runner.IsTimeScriptDone()) continue;
            runner.Drop();
            running.RemoveAt(i);
            Reusable<EntitySkillRunner>.Return(runner);
        }
    }
}
