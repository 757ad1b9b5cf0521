namespace Velmora.Engine;

/// <summary>Asks one <see cref="IChecked"/> for its mistakes and gives them their places.</summary>
static class RuleCheck
{
    static (ContentNode At, string Path)? asked;

    /// <param name="path">The place for the message, as in "Skill.steps[2]".</param>
    public static void Ask(IChecked one, ContentNode at, string path)
    {
        asked = (at, path);
        try
        {
            foreach (var mistake in one.FindMistakes()) Mistakes.Add(at, $"{path}: {mistake}");
        }
        catch (Exception e)
        {
            // Mostly the rule follows a reference into a faulty file, whose own mistakes must still be seen.
            Mistakes.Add(at, $"{path} can't be checked: {e.GetType().Name}, {e.Message}");
        }
        finally { asked = null; }
    }

    public static void TellAt(object record, string mistake)
    {
        var (at, path) = asked ?? throw new InvalidOperationException("Only FindMistakes can tell a mistake");
        if (Origins.Last(record) is not { } place) Mistakes.Add(at, $"{path}: {mistake}");
        else Mistakes.Add(place, $"{mistake} (found by {path} in {Mistakes.Where(at)})");
    }
}
