using Velmora.DevTools;
using Velmora.Practice;

namespace Velmora.Battle.Tests;

/// <summary>
/// The practice range without a window, with the game's real content. Any logged error fails the test.
/// </summary>
public sealed class Arena : IDisposable
{
    readonly float frameTime;

    /// <param name="stage">The default has no obstacles near its middle.</param>
    /// <param name="window">Only for tests that want pictures.</param>
    public Arena(int seed = 1, float framesASecond = 60, string stage = "forest_small", Window? window = null)
    {
        frameTime = 1 / framesASecond;
        Log.Written += Note;
        DevStart.SceneAlone("Range", window is null ? Parts.Headless() : [.. Parts.Headless(), window]);
        Runtime.Step(frameTime);
        Range = (BattleRange)BattleScene.Instance!;
        Range.Begin(stage, seed);
    }

    public BattleRange Range { get; }

    /// <summary>The errors that were logged. A test that expects one takes it out.</summary>
    public List<string> Errors { get; } = [];

    public Unit Hero(EHeroType hero = EHeroType.eIronveil, float x = 0, float z = 0) =>
        Range.AddHero(hero, new(x, 0, z));

    public Unit Foe(string name = "monster_goblin", float x = 0, float z = 3) => Range.AddFoe(name, new(x, 0, z));

    /// <summary>A goblin that does nothing, has no defence, can't be pushed and outlasts any test.</summary>
    public Unit Dummy(float x = 0, float z = 2)
    {
        var dummy = Foe(x: x, z: z).Passive();
        dummy.physicsFactor.Mass = 1e6f;
        return dummy.With(stat => { stat.hp = 1_000_000; stat.def_p = 0; });
    }

    public void Play(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / frameTime); frames > 0; frames--) Runtime.Step(frameTime);
    }

    /// <summary>Plays until the condition holds, and tells the seconds that it took.</summary>
    public float PlayUntil(Func<bool> isSo, float atMost = 10)
    {
        float played = 0;
        for (; !isSo(); played += frameTime)
        {
            Assert.True(played < atMost, $"It did not happen within {atMost} s. {Errors.FirstOrDefault()}");
            Runtime.Step(frameTime);
        }
        return played;
    }

    void Note(LogEntry entry)
    {
        if (entry.Kind >= LogKind.Error) Errors.Add($"{entry.Message}\n{entry.Stack}");
    }

    public void Dispose()
    {
        Runtime.End();
        Log.Written -= Note;
        Assert.True(Errors.Count == 0, Errors.FirstOrDefault());
    }
}
