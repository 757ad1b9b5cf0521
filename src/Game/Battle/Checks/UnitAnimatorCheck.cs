namespace Velmora.Battle;

/// <summary>The states that a unit's animator really has, and what the battle's rules need of them.</summary>
sealed class UnitAnimatorCheck(AnimatorData data, ModelData? figure)
{
    /// <summary>Crowd control may put any foe into these states, and into no others.</summary>
    public static readonly string[] ControlStates = ["Stun", "Freeze"];

    readonly List<AnimatorState> states =
        data.layers.FirstOrDefault()?.states.FindAll(state => state.IsFor(figure)) ?? [];

    public AnimatorState? Find(string name) => states.Find(state => state.name == name);

    public SkeletalClip? ClipOf(AnimatorState state) => state.MovementOf(figure);

    /// <param name="canBeHurt">Pets and summoned helpers neither die nor are stunned.</param>
    public IEnumerable<string> FindMistakes(bool canBeHurt)
    {
        string[] needed = canBeHurt ? ["Idle", "Walk", "Die", .. ControlStates] : ["Idle", "Walk"];
        foreach (var name in needed.Where(name => Find(name) is null))
            yield return $"{figure?.Name} has no state or no clip for \"{name}\"";

        if (!Leads("Idle", "Walk", way => way.when == "move") || !Leads("Walk", "Idle", way => way.unless == "move"))
            yield return "\"Idle\" and \"Walk\" must give way to each other by \"move\"";
        if (Find("Die") is { } die && (die.loop || die.next.Count > 0)) yield return "\"Die\" must hold its last frame";

        foreach (var state in states.Where(state => !state.settings.OfType<EntityAnimatiorSetting>().Any()))
            yield return $"state \"{state.name}\" has no EntityAnimatiorSetting, so nothing could ever interrupt it";
    }

    bool Leads(string from, string to, Predicate<Transition> how) =>
        Find(from)?.next.Exists(way => way.to == to && how(way)) ?? true;

    /// <summary>Real seconds until the animator leaves the states of this name or tag; infinite if never.</summary>
    public float SecondsIn(AnimatorState first, string nameOrTag)
    {
        float seconds = 0;
        var seen = new HashSet<AnimatorState>();
        for (var state = first; state.name == nameOrTag || state.tags.Contains(nameOrTag);)
        {
            if (!seen.Add(state) || After(state) is not { } next) return float.PositiveInfinity;
            float length = state.exitTime > 0 ? state.exitTime : ClipOf(state)?.Length ?? state.length;
            seconds += length / state.speed;
            state = next;
        }
        return seconds;
    }

    /// <summary>Whether some chain of transitions leads from this state back to "Idle".</summary>
    public bool EndsInIdle(AnimatorState first)
    {
        var reached = new List<AnimatorState> { first };
        for (int i = 0; i < reached.Count; i++)
            reached.AddRange([.. reached[i].next.Select(way => Find(way.to)).OfType<AnimatorState>().Except(reached)]);
        return reached.Exists(state => state.name == "Idle");
    }

    AnimatorState? After(AnimatorState state) => state.next.Find(way => way.IsAtEnd) is { } end ? Find(end.to) : null;
}
