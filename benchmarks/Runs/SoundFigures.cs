/*
 * Plays each chapter with a bot, after a stay in the lobby, and judges the sound that a Recorder
 * mixes in place of loudspeakers. PlayFrame steps the game and then mixes that frame. The mixes
 * feed meters shared by all chapters, so the figures cover the runs together and come only after
 * the last one.
 */
using Velmora.Sound;

namespace Velmora.Benchmarks;

/// <summary>Measures how whole runs sound: loudness, distortion, and whether players hear what warns them.</summary>
static class SoundFigures
{
    /// <summary>
    /// The chapters that are played, two for each hero. Together they bring all foes, and most of them often.
    /// </summary>
    static readonly int[] chapters = [2, 4, 9, 15, 7, 10, 13, 17];

    const int FramesInLobby = 3000;

    public static IEnumerable<Figure> All()
    {
        var lobby = new Loudness();
        var fight = new Loudness();
        var peaks = new Peaks();
        var recorder = new Recorder();
        foreach (var (i, chapter) in chapters.Index())
            Record(Trial.Typical("sound", TrialPlan.Heroes[i % TrialPlan.Heroes.Length], chapter));

        yield return new("sound.lobby", lobby.Average, "LUFS");
        yield return new("sound.fight", fight.Average, "LUFS");
        yield return new("sound.over", peaks.Times, "times above full scale in 3 minutes");
        yield return new("sound.over.time", peaks.TimeOver, "ms in 3 minutes");
        yield return new("sound.limited", peaks.Limited, "% of the time");
        foreach (var cries in recorder.Cries.GroupBy(cry => cry.Sound).OrderBy(cries => cries.Key))
        {
            // Each cry counts as 100 or 0, so the average is a percentage: 1 masked of 4 gives 25.
            double masked = cries.Average(cry => cry.IsMasked ? 100 : 0);
            yield return new($"sound.masked.{cries.Key}", masked, $"% of {cries.Count()}");
        }

        void Record(Trial trial)
        {
            AudioInstance.Luck = new(trial.Seed);
            using var game = new TrialGame(trial, sound: recorder);
            for (int i = 0; i < FramesInLobby; i++) lobby.Hear(PlayFrame());

            new WatchedRun(game, trial.Chapter).PlayUntil(() => WatchedRun.IsWon, () =>
            {
                // The recorder reuses this buffer for the next frame, so the meters must hear it
                // now. Peaks hears waits and fights alike, the fight's loudness only the frames
                // after which a fight is on.
                var mix = PlayFrame();
                peaks.Hear(mix);
                if (WatchedRun.IsFighting) fight.Hear(mix);
            });
        }

        ReadOnlySpan<float> PlayFrame()
        {
            TrialGame.Step(TrialGame.FightFrame);
            return recorder.MixFrame();
        }
    }
}
