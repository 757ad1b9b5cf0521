/*
 * Picks a variant, remembers its index, and plays it through a spawned copy of one shared
 * template, which the first sound builds.
 */
namespace Velmora.Showcase;

/// <summary>Plays one of several variants, never the same twice running.</summary>
public static class Sounds
{
    /// <summary>
    /// Keyed by the list object itself, not its clips: a new list with the same clips has no
    /// memory.
    /// </summary>
    static readonly Dictionary<object, int> last = [];
    static AudioSource? template;

    public static void Play(List<AudioClip> variants, Vector3 at, string output = "Battle")
    {
        if (variants.Count == 0) return;
        int next = Chance.Between(0, variants.Count);
        // Of three variants, drawing 2 after 2 gives 0. The default -1 matches no index.
        if (variants.Count > 1 && last.GetValueOrDefault(variants, -1) == next) next = (next + 1) % variants.Count;
        last[variants] = next;
        Play(variants[next], at, output);
    }

    public static void Play(AudioClip? clip, Vector3 at = default, string output = "Battle")
    {
        if (clip is null) return;
        if (!template)
        {
            template = SceneObject.NewTemplate("Sound").Add<AudioSource>();
            template.Object.Add<MonoObjectPool_Lifetime>().lifeTime = 3;
        }
        var source = template.Spawn(at)!;
        (source.clip, source.output) = (clip, output);
        source.Play();
    }
}
