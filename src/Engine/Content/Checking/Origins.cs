using System.Runtime.CompilerServices;

namespace Velmora.Engine;

/// <summary>
/// Where objects and records were written. Kept only for the content check, which needs line numbers.
/// </summary>
static class Origins
{
    static ConditionalWeakTable<object, List<ContentNode>>? written;

    public static bool AreKept => written is not null;

    public static void Start() => written ??= [];

    /// <summary>
    /// Notes where a thing was written. There may be several places: a template, and each user who overrides it.
    /// </summary>
    public static void Note(object made, ContentNode node) => written?.GetOrCreateValue(made).Add(node);

    /// <summary>
    /// The first place in that file, or in a pattern that it uses; null when the file does not mention the thing.
    /// </summary>
    public static ContentNode? In(string file, object made) =>
        written?.GetOrCreateValue(made).Find(node => node.Source.OutermostFile == file);

    /// <summary>The last place that overrides the thing, in whatever file.</summary>
    public static ContentNode? Last(object made) => written?.GetOrCreateValue(made).LastOrDefault();
}
