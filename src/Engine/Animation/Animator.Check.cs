/*
 * Collects mistakes as texts from three lazy searches over the states of all layers. Without data,
 * that is the one mistake reported.
 */
namespace Velmora.Engine;

/// <summary>Checks an animator's content: the clips, fields and methods that its states name must exist here.</summary>
public sealed partial class Animator : IChecked
{
    IEnumerable<string> IChecked.FindMistakes()
    {
        if (data is null) return ["has no data"];
        var states = data.layers.SelectMany(layer => layer.states).ToArray();
        // Two states that call the same missing method give equal texts, of which one remains.
        return FindMissingClips(states)
            .Concat(FindMissingFields(states))
            .Concat(FindMissingMethods(states, data.marks))
            .Distinct();
    }

    IEnumerable<string> FindMissingClips(AnimatorState[] states)
    {
        // Clips can only be compared with a figure that has a skeleton; without one this search
        // reports nothing.
        if (Figure is not { Skeleton: not null } figure) yield break;
        foreach (var state in states)
            if (state.clip != "" && !figure.Clips.ContainsKey(state.clip))
                yield return $"state \"{state.name}\" plays \"{state.clip}\", which {figure.Name} lacks";
        if (!states.Any(s => s.IsFor(figure))) yield return $"{figure.Name} has none of its states";
    }

    /// <summary>
    /// A state without property clips adds no tracks.
    /// </summary>
    IEnumerable<string> FindMissingFields(AnimatorState[] states) =>
        from state in states
        from track in state.fields?.Tracks ?? []
        where !HeldField.Exists(Object, track)
        select $"state \"{state.name}\" moves {track.Field} of \"{track.On}\", which does not exist";

    /// <summary>
    /// Calls come from states' own events, their property clips' events and the data's marks; one
    /// component that knows the call is enough.
    /// </summary>
    IEnumerable<string> FindMissingMethods(AnimatorState[] states, List<MarkCall> marks) =>
        from call in states.SelectMany(s => s.events.Concat(s.fields?.events ?? [])).Concat<ClipCall>(marks)
        where !Object.Components.Exists(c => ClipCall.IsKnownBy(c.GetType(), call.call))
        select $"a clip calls \"{call.call}\", which no component here has";
}
