namespace Velmora.Battle;

/// <summary>The marks of one running script, each waiting for its step.</summary>
sealed class WaitingIndicators
{
    /// <param name="Index">The step's place in its script.</param>
    readonly record struct Entry(int Index, IWarnedStep Step, Held<ProjectileIndicatorBase> Indicator);

    /// <summary>The marks that still wait for their steps. The last one in the list is the next to fire.</summary>
    readonly List<Entry> waiting = new(capacity: 16);

    public void Spawn(List<TimeScriptBase> steps, Entity owner)
    {
        if (owner.entityType == EntityType.ePet || TimeScriptIndicatorManager.Instance is not { } manager) return;
        for (int i = steps.Count - 1; i >= 0; i--)
        {
            if (steps[i] is not IWarnedStep { Warning.Kind: not EIndicatorType.eNone } step) continue;
            if (manager.SpawnIndicator(step.Warning.Kind, owner) is { } mark) waiting.Add(new(i, step, mark.Hold()));
        }
    }

    /// <summary>Removes the marks of the steps before the cursor, and moves the others on.</summary>
    public void Update(BattleTimeScriptExcuter script, int cursor)
    {
        RemoveBefore(cursor);
        foreach (var entry in waiting) entry.Indicator.OrNone()?.UpdateTime(entry.Step, script);
    }

    public void RemoveAll() => RemoveBefore(int.MaxValue);

    void RemoveBefore(int cursor)
    {
        while (waiting is [.., var next] && next.Index < cursor)
        {
            waiting.RemoveAt(waiting.Count - 1);
            next.Indicator.OrNone()?.Remove();
        }
    }
}
