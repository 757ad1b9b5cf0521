namespace Velmora.Stage;

/// <summary>When the next wave comes. Its time counts from the moment at which the last one has appeared.</summary>
public sealed partial class StageSpawnManager
{
    public enum Rule
    {
        /// <summary>When no foe is left.</summary>
        ePrevComplete,

        /// <summary>When no foe is left, or after the gap.</summary>
        eTimeOrPrevComplete,

        /// <summary>After the gap, which an empty field shortens.</summary>
        eTimer,
    }

    /// <summary>Seconds that a hero waits at most on an empty field.</summary>
    const float LongestIdleWait = 3;

    const float CountdownFrom = 5;

    /// <summary>What starts the next wave.</summary>
    [Authored] public Rule rule;

    /// <summary>Seconds between the waves of the timed rules.</summary>
    [Authored] public float spawnGap = 10;

    /// <summary>The HUD counts down to timed waves.</summary>
    [Authored] public bool showMonsterSpawnCounter;

    float accTime;
    int spawnTimeCounter = -1;

    void StepRule()
    {
        accTime += Clock.FrameTime;
        bool isFieldEmpty = !HasActiveMonsters();
        if (isFieldEmpty && rule == Rule.eTimer) accTime = Math.Max(accTime, spawnGap - LongestIdleWait);

        if (isFieldEmpty && rule != Rule.eTimer) SpawnNext();
        else if (rule != Rule.ePrevComplete) StepTimer();
    }

    void StepTimer()
    {
        float remaining = spawnGap - accTime;
        if (showMonsterSpawnCounter && spawnGap > 0 && remaining < CountdownFrom)
            ShowMonsterSpawnTimer((int)MathF.Ceiling(remaining));
        if (remaining <= 0) SpawnNext();
    }

    void ShowMonsterSpawnTimer(int seconds)
    {
        if (seconds == spawnTimeCounter) return;
        spawnTimeCounter = seconds;
        int comingWave = nextSpawnIndex + 1;
        Velmora_HUD.Instance?.PlayMonsterSpawnTimer(seconds.ToString(), comingWave, groups.Count, last: seconds == 0);
    }

    void SpawnNext()
    {
        groups[nextSpawnIndex].ActiveRandom();
        (accTime, spawnTimeCounter) = (0, -1);
        nextSpawnIndex++;
        Velmora_HUD.Instance?.StopMonsterSpawnTimer();
        onSpawn?.Invoke(nextSpawnIndex);
    }
}
