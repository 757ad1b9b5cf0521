namespace Velmora.Stage;

/// <summary>Decides when the next wave comes. Its time counts from when the last one has appeared.</summary>
public sealed partial class StageSpawnManager
{
    public enum Rule
    {
        /// <summary>The next wave comes when no foe is left.</summary>
        ePrevComplete,

        /// <summary>The next wave comes when no foe is left, and at the latest after the gap.</summary>
        eTimeOrPrevComplete,

        /// <summary>The next wave comes after the gap, or a little sooner when no foe is left.</summary>
        eTimer,
    }

    /// <summary>Seconds that a hero waits at most when no foe is left.</summary>
    const float LongestIdleWait = 3;

    const float CountdownFrom = 5;

    /// <summary>What brings the next wave.</summary>
    [Authored] public Rule rule;

    /// <summary>Seconds between two waves, for the rules that count time.</summary>
    [Authored] public float spawnGap = 10;

    /// <summary>The HUD counts the last seconds down before a wave that comes by time.</summary>
    [Authored] public bool showMonsterSpawnCounter;

    float accTime;
    int spawnTimeCounter = -1;

    /// <summary>
    /// Whether the boss is down. His bar has gone then, so whoever he has left behind must come without a pause: an
    /// empty field would pass for a won stage.
    /// </summary>
    bool HasBossFallen => IsBossStage && !listEntityBoss.Exists(static boss => boss && !boss.IsDead);

    /// <summary>Lets the announced wave appear as soon as nobody else is left.</summary>
    void HurryWave()
    {
        if (nextSpawnIndex > 0 && !HasActiveMonsters()) groups[nextSpawnIndex - 1].Appear();
    }

    void StepRule()
    {
        accTime += Clock.FrameTime;
        bool isFieldEmpty = !HasActiveMonsters();
        if (isFieldEmpty && rule == Rule.eTimer) accTime = Math.Max(accTime, spawnGap - LongestIdleWait);

        if (HasBossFallen || (isFieldEmpty && rule != Rule.eTimer)) SpawnNext();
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
        accTime = 0;
        spawnTimeCounter = -1;
        nextSpawnIndex++;
        Velmora_HUD.Instance?.StopMonsterSpawnTimer();
        onSpawn?.Invoke(nextSpawnIndex);
    }
}
