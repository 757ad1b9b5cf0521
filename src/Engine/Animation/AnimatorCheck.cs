/*
 * Checks an animator's data against the model, objects and components it is used with, and words
 * each mistake as a line of text. Problems goes through the layers; one ProblemsOf checks a
 * layer's names and transitions, then hands each state to the other, which looks up its clip,
 * fields and methods. The sequences are lazy, so the checks run only as the result is read.
 */
namespace Velmora.Engine;

/// <summary>Finds what an animator names but cannot do. For the content check: a running game tells of it only when it gets there.</summary>
static class AnimatorCheck
{
    /// <summary>One line for each mistake; none when all is well.</summary>
    public static IEnumerable<string> Problems(Animator animator) => animator.data is { } data
        ? data.layers.SelectMany(layer => ProblemsOf(data, layer, animator)).Distinct()
        : ["has no data"];

    static IEnumerable<string> ProblemsOf(AnimatorData data, AnimatorLayer layer, Animator animator)
    {
        if (layer.states.Count == 0) yield return $"layer \"{layer.name}\" has no states";
        foreach (var twice in layer.states.GroupBy(s => s.name).Where(g => g.Count() > 1)) yield return $"there are {twice.Count()} states named \"{twice.Key}\"";

        foreach (var way in layer.always.Concat(layer.states.SelectMany(s => s.next)))
        {
            if (!layer.states.Exists(s => s.name == way.to)) yield return $"a transition leads to \"{way.to}\", which is no state";
            // Contains compares references here, so only the layer's own transitions count. An
            // unconditional one in a state's next list is fine: it waits for that state's end.
            if (way.when == "" && way.unless == "" && layer.always.Contains(way)) yield return $"the transition to \"{way.to}\" always holds: no other state could last";
        }
        foreach (var name in layer.always.Concat(layer.states.SelectMany(s => s.next)).SelectMany(t => new[] { t.when, t.unless }).Concat(layer.states.Select(s => s.speedBy)))
            if (name != "" && data.Parameter(name) < 0) yield return $"\"{name}\" is no parameter";

        foreach (var state in layer.states)
            foreach (var problem in ProblemsOf(data, state, animator)) yield return $"state \"{state.name}\" {problem}";
    }

    static IEnumerable<string> ProblemsOf(AnimatorData data, AnimatorState state, Animator animator)
    {
        var clips = animator.model?.Clips;
        // A state that names a clip must find it. With an empty clip its own name is looked up,
        // and that may be missing if the state animates fields.
        if (clips is not null && !clips.ContainsKey(state.clip == "" ? state.name : state.clip) && (state.clip != "" || state.fields is null))
            yield return $"finds no clip of that name in {animator.model!.Name}";

        foreach (var track in state.fields?.Tracks ?? [])
            if (!HeldField.Exists(animator.Object, track)) yield return $"moves {track.Field} of \"{track.On}\", which does not exist";

        foreach (var call in state.events.Concat<ClipCall>(state.fields?.events ?? []).Concat(data.marks))
            if (!animator.Object.Components.Exists(c => ClipCall.IsKnownBy(c.GetType(), call.call))) yield return $"calls \"{call.call}\", which no component here has";
    }
}

public sealed partial class Animator : IChecked
{
    IEnumerable<string> IChecked.FindMistakes() => AnimatorCheck.Problems(this);
}
