using Velmora.Engine;

namespace Velmora.Battle;

/// <summary>What the rules of battle need of a unit's animators beyond what any animator must have.</summary>
public static class UnitAnimatorCheck
{
    /// <summary>The animator of the body: its first layer decides what the unit does.</summary>
    public static IEnumerable<string> ProblemsOfBody(AnimatorData data)
    {
        var states = data.layers.Count > 0 ? data.layers[0].states : [];
        AnimatorState? Find(string name) => states.Find(s => s.name == name);

        foreach (var needed in new[] { "Idle", "Walk", "Die" })
            if (Find(needed) is null) yield return $"there is no \"{needed}\"";
        if (!Leads(Find("Idle"), "Walk", t => t.when == "move") || !Leads(Find("Walk"), "Idle", t => t.unless == "move"))
            yield return "\"Idle\" and \"Walk\" must give way to each other by \"move\"";
        if (Find("Die") is { } die && (die.loop || die.next.Exists(t => t.IsAtEnd))) yield return "\"Die\" must hold its last frame";

        foreach (var state in states)
        {
            if (state.settings.Count == 0) yield return $"\"{state.name}\" has no settings: the unit would never walk on from it";
            bool rests = state.loop || state.name is "Idle" or "Walk" or "Die" or "Stun";
            if (!rests && !EndsIn(states, state, "Idle")) yield return $"\"{state.name}\" does not lead to \"Idle\" at its end, so its skill would never end";
        }
    }

    /// <summary>The second animator, on the unit's own object: it shows that the unit was hit.</summary>
    public static IEnumerable<string> ProblemsOfReaction(AnimatorData data)
    {
        var states = data.layers.Count > 0 ? data.layers[0].states : [];
        if (states.Find(s => s.name == "Damage") is not { } damage) { yield return "there is no \"Damage\""; yield break; }
        if (states[0] == damage || !EndsIn(states, damage, states[0].name)) yield return "\"Damage\" must return to rest";
        foreach (var state in states)
            if (state.fields?.tracks.Keys.Any(where => where is "position" or "turn") ?? false) yield return $"\"{state.name}\" moves the unit itself: only the battle may do that";
    }

    static bool Leads(AnimatorState? from, string to, Predicate<Transition> how) => from?.next.Exists(t => t.to == to && how(t)) ?? false;

    /// <summary>Follows the ends of states, each at most once.</summary>
    static bool EndsIn(List<AnimatorState> states, AnimatorState from, string goal)
    {
        var state = from;
        for (int i = 0; i < states.Count && state is not null; i++)
        {
            if (state.name == goal) return true;
            state = state.next.Find(t => t.IsAtEnd) is { } end ? states.Find(s => s.name == end.to) : null;
        }
        return state?.name == goal;
    }
}
