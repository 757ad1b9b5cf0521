namespace Velmora.Benchmarks;

/// <summary>Measures what whole runs cost, played by a bot through session and server.</summary>
static class RunFigures
{
    /// <summary>Each hero plays one of these chapters: the first of all, and one of each world.</summary>
    static readonly int[] chapters = [1, 4, 9, 15];

    /// <param name="names">As in "garbage"; none = all. Those of the picture need a screen.</param>
    public static IEnumerable<Figure> Chosen(string[] names)
    {
        var trials = TrialPlan.Heroes.Zip(chapters, (hero, chapter) => Trial.Typical("run", hero, chapter)).ToList();

        // This figure comes first, while the process holds nothing of the other figures' games.
        if (Wants("leak")) yield return new("run.leak", RunLeak.Megabytes(trials[^1]), "MB");
        if (Wants("speed")) yield return new("run.speed", trials.Min(Speed), "");
        if (Wants("garbage")) yield return new("run.garbage", trials.Max(RunGarbage.BytesAFrame), "B");
        if (!Window.IsPossible || !Wants("picture")) yield break;

        var pictures = trials.ConvertAll(RunPictures.Measure);
        yield return new("stage.load", pictures.Max(one => one.SlowestLoad), "ms");
        yield return new("run.fps", pictures.Min(one => one.BossFramesASecond), "fps");

        bool Wants(string name) => names is [] || names.Contains(name);
    }

    /// <summary>The median speed of three plays, each with its loading and the bot's thinking.</summary>
    static double Speed(Trial trial)
    {
        var outcomes = Enumerable.Range(0, 3).Select(_ => new TrialRun(trial).Play()).ToList();
        if (outcomes[0].Fault is { } fault) throw new InvalidOperationException(fault);
        return outcomes.Select(outcome => outcome.Seconds / outcome.SecondsToCompute).Order().ElementAt(1);
    }
}
